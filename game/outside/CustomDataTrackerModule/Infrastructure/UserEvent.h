#pragma once

#include <optional>

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// An event for the game's own telemetry.
struct UserEvent {
  std::string eventName;
  AnalyticsParameters customData;
  std::optional<std::string> screenName;  // nothing when no screen was open
  int64_t unixEventTime = 0;
};

}  // namespace game
