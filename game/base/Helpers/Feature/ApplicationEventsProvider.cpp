/*
 * Passes focus, pause, update and quit from a component in the scene on to the provider's own
 * events. Initialize creates that component and subscribes to it, so nothing is raised before it
 * has run.
 */
#include "game/base/Helpers/Feature/ApplicationEventsProvider.h"

#include "engine/scene/SceneObject.h"

namespace game {

void ApplicationEventRelay::OnCreate() { Owner().Keep(); }

// To be called once: a second call would add a second relay, and each event would be raised twice.
void ApplicationEventsProvider::Initialize() {
  const auto relay = SceneObject::Create("Event Behaviour")->Add<ApplicationEventRelay>();
  _subscriptions.push_back(
      relay->OnApplicationFocusEvent.Subscribe([this](bool hasFocus) { OnApplicationFocus.Raise(hasFocus); }));
  _subscriptions.push_back(
      relay->OnApplicationPauseEvent.Subscribe([this](bool isPaused) { OnApplicationPause.Raise(isPaused); }));
  _subscriptions.push_back(relay->OnUpdateEvent.Subscribe([this] { OnUpdate.Raise(); }));
  _subscriptions.push_back(relay->OnApplicationQuitEvent.Subscribe([this] {
    OnApplicationQuit.Raise();
    _subscriptions.clear();  // nothing comes after the end
  }));
}

}  // namespace game
