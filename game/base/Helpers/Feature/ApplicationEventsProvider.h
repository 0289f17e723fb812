/*
 * Connects engine callbacks, which only a component receives, to an application-wide events
 * interface. The relay turns each callback into an event of its own, and the provider subscribes
 * to those and raises the interface's events.
 */
#pragma once

#include "engine/core/Container.h"
#include "engine/scene/Component.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"

namespace game {

// Stands in the scene for the provider below, and hears what the engine tells components.
class ApplicationEventRelay final : public Component {
 public:
  void OnCreate() override;
  void OnQuit() override { OnApplicationQuitEvent.Raise(); }
  void OnPause(bool isPaused) override { OnApplicationPauseEvent.Raise(isPaused); }
  void OnFocus(bool hasFocus) override { OnApplicationFocusEvent.Raise(hasFocus); }
  void OnUpdate() override { OnUpdateEvent.Raise(); }

  Event<> OnApplicationQuitEvent;
  Event<bool> OnApplicationPauseEvent;
  Event<bool> OnApplicationFocusEvent;
  Event<> OnUpdateEvent;
};

// Is no component itself, so it depends on the relay for its events.
class ApplicationEventsProvider final : public IApplicationEventsProvider, public engine::IInitializable {
 public:
  void Initialize() override;

 private:
  // The subscribed functions capture the provider's `this`, so the subscriptions are kept as its
  // members.
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
