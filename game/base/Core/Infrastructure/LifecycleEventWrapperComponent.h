#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace game {

// Tells others when its object begins and ends.
class LifecycleEventWrapperComponent final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  Event<> OnAwakeEvent;
  Event<> OnDestroyEvent;

  void OnCreate() override { OnAwakeEvent.Raise(); }
  void OnDestroy() override { OnDestroyEvent.Raise(); }

  static inline const ComponentClass<LifecycleEventWrapperComponent> registered;
};

}  // namespace game
