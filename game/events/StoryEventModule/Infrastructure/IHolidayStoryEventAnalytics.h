#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelType.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Tells analytics what ordinary levels bring to the holiday event.
class IHolidayStoryEventAnalytics {
 public:
  virtual ~IHolidayStoryEventAnalytics() = default;
  virtual void AddHolidayLevelStartParameters(AnalyticsParameters& parameters, LevelType levelType) = 0;
  virtual void AddHolidayLevelOverParameters(AnalyticsParameters& parameters, int collectedItems) = 0;
};

}  // namespace game
