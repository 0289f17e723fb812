#pragma once

#include "engine/scene/Rect.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/TooltipView.h"

namespace game {

// Tells beside an item how it is won. One bubble serves all items.
class ProfileTooltipView final : public engine::Component {
 public:
  static inline const engine::ComponentClass<ProfileTooltipView> registered;

  // Shows it for a point of the screen. The icon may be missing.
  void Initialize(engine::Vector2 position, const std::string& message, const engine::Asset<engine::Sprite>& icon) {
    text->SetText(message);
    iconImage->Owner().SetActive(bool(icon));
    iconImage->SetSprite(icon);
    tooltipView->Owner().SetActive(true);
    tooltipView->Initialize(position, restrictionTransform);
  }
  void Hide() { tooltipView->Owner().SetActive(false); }

  void Bind(engine::Fields& fields) override {
    fields("text", text)("iconImage", iconImage)("restrictionTransform", restrictionTransform);
    fields("tooltipView", tooltipView);
  }

 private:
  engine::Ref<engine::Text> text;
  engine::Ref<engine::Image> iconImage;
  engine::Ref<engine::Rect> restrictionTransform;
  engine::Ref<TooltipView> tooltipView;
};

}  // namespace game
