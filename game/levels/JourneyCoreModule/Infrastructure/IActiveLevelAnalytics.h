#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Names the level that is being played, or else the journey's current one, in the events of all modules.
class IActiveLevelAnalytics {
 public:
  virtual ~IActiveLevelAnalytics() = default;
  // What the event already says stays.
  virtual void AddActiveLevelParameters(AnalyticsParameters& parameters) = 0;
};

}  // namespace game
