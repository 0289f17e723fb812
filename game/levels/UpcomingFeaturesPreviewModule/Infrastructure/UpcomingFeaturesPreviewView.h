#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// A small notice beside the road, with a tail that points at the level where something new begins.
class UpcomingFeaturesPreviewView final : public Component {
 public:
  static inline const ComponentClass<UpcomingFeaturesPreviewView> registered;

  void Bind(Fields& fields) override;

  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  // Without one the old icon stays.
  void SetIcon(const Asset<engine::Sprite>& sprite);
  void SetActive(bool isActive);
  void SetTarget(Ref<engine::Rect> target) { _target = target; }
  // Turns the tail to the side where the target is.
  void UpdateTailPos();

 private:
  Ref<engine::Rect> root;
  Ref<engine::Rect> tail;
  Ref<engine::Image> icon;
  Ref<LocalizationTextComponent> localizationTextComponent;
  Ref<engine::Rect> _target;
};

}  // namespace game
