#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// A small notice beside the road, with a tail that points at the level where something new begins.
class UpcomingFeaturesPreviewView final : public engine::Component {
 public:
  static inline const engine::ComponentClass<UpcomingFeaturesPreviewView> registered;

  void Bind(engine::Fields& fields) override;

  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  // Without one the old icon stays.
  void SetIcon(const engine::Asset<engine::Sprite>& sprite);
  void SetActive(bool isActive);
  void SetTarget(engine::Ref<engine::Rect> target) { _target = target; }
  // Turns the tail to the side where the target is.
  void UpdateTailPos();

 private:
  engine::Ref<engine::Rect> root;
  engine::Ref<engine::Rect> tail;
  engine::Ref<engine::Image> icon;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;
  engine::Ref<engine::Rect> _target;
};

}  // namespace game
