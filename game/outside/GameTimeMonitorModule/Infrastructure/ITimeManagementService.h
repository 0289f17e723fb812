#pragma once

#include <cstdint>

namespace game {

// The counters of play time.
enum class TimeControllerType {
  Session,
  Gameplay,
  ActiveLevelGameplay,
  ActiveDailyChallengeLevelGameplay,
  ActiveStoryEventLevelGameplay
};

class ITimeManagementService {
 public:
  virtual ~ITimeManagementService() = default;
  virtual void ActivateController(TimeControllerType type) = 0;
  virtual void DeactivateController(TimeControllerType type) = 0;
  virtual int64_t GetTotalTimeInSecondsByType(TimeControllerType type) = 0;
  virtual void ResetTotalTimeInSecondsByType(TimeControllerType type) = 0;
};

}  // namespace game
