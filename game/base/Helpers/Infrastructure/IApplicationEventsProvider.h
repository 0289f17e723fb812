#pragma once

#include "engine/core/Event.h"

namespace game {

// The application's own events, for services that are no scene objects.
class IApplicationEventsProvider {
 public:
  virtual ~IApplicationEventsProvider() = default;
  Event<> OnApplicationQuit;
  Event<bool> OnApplicationPause;  // true when it goes to the background
  Event<bool> OnApplicationFocus;  // true when it gains the focus
  Event<> OnUpdate;                // once in every frame
};

}  // namespace game
