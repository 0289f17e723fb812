#pragma once

#include "engine/scene/Rect.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/TooltipView.h"

namespace game {

// Tells beside an item how it is won. One bubble serves all items.
class ProfileTooltipView final : public Component {
 public:
  static inline const ComponentClass<ProfileTooltipView> registered;

  // Shows it for a point of the screen. The icon may be missing.
  void Initialize(engine::Vector2 position, const std::string& message, const Asset<engine::Sprite>& icon) {
    text->SetText(message);
    iconImage->Owner().SetActive(bool(icon));
    iconImage->SetSprite(icon);
    tooltipView->Owner().SetActive(true);
    tooltipView->Initialize(position, restrictionTransform);
  }
  void Hide() { tooltipView->Owner().SetActive(false); }

  void Bind(Fields& fields) override {
    fields("text", text)("iconImage", iconImage)("restrictionTransform", restrictionTransform);
    fields("tooltipView", tooltipView);
  }

 private:
  Ref<engine::Text> text;
  Ref<engine::Image> iconImage;
  Ref<engine::Rect> restrictionTransform;
  Ref<TooltipView> tooltipView;
};

}  // namespace game
