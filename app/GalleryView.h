#pragma once

#include "engine/scene/Component.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Effect.h"

// Shows every widget and look in its states, for those who make screens.
class GalleryView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;
  void OnCreate() override;

 private:
  engine::Ref<engine::Button> _playEffects;
  std::vector<engine::Ref<engine::Effect>> _effects;
  engine::Subscription _click;

  static inline const engine::ComponentClass<GalleryView> registered;
};
