#pragma once

#include "engine/core/Event.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelTypeManager.h"

namespace game {

// The one entry to the levels of all types: hands each call to the manager of the type.
class ILevelManager {
 public:
  virtual ~ILevelManager() = default;

  Event<LevelType> LevelCompleted;

  virtual int TotalLevelsCompleted() const = 0;
  virtual bool IsLevelInProgress(LevelType levelType) const = 0;
  virtual int GetCurrentLevelAttempts(LevelType levelType) const = 0;
  virtual bool IsRandomModeActive(LevelType levelType) const = 0;
  virtual int GetTotalCompletedLevels(LevelType levelType) const = 0;
  virtual TimeControllerType GetActiveLevelTimeController(LevelType levelType) const = 0;
  virtual AdPlacementTrigger GetLevelCompleteAdPlacementTrigger(LevelType levelType) const = 0;
  virtual std::shared_ptr<LevelModel> CreateLevelByType(LevelType levelType, bool paidEntry) = 0;
  virtual std::shared_ptr<LevelModel> LoadCurrentLevel(LevelType levelType) = 0;
  virtual void SaveLevel(const LevelModel& level) = 0;
  virtual void RestartLevel(LevelType levelType) = 0;
  virtual void RejectLevel(LevelType levelType) = 0;
  virtual void RejectAllLevels() = 0;
  virtual void CompleteLevel(LevelType levelType, int lettersCount) = 0;
};

}  // namespace game
