#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace game {

// Tells others when its object begins and ends.
class LifecycleEventWrapperComponent final : public engine::Component {
 public:
  static constexpr bool kIsAttached = true;

  engine::Event<> OnAwakeEvent;
  engine::Event<> OnDestroyEvent;

  void OnCreate() override { OnAwakeEvent.Raise(); }
  void OnDestroy() override { OnDestroyEvent.Raise(); }

  static inline const engine::ComponentClass<LifecycleEventWrapperComponent> registered;
};

}  // namespace game
