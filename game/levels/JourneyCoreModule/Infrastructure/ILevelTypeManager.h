#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdPlacementTrigger.h"

namespace game {

// Keeps the levels of some types: the one in progress, and how many were tried and won.
class ILevelTypeManager {
 public:
  virtual ~ILevelTypeManager() = default;

  virtual bool IsLevelInProgress() const = 0;
  virtual int CurrentLevelAttempts() const = 0;
  virtual int TotalLevelsAttempts() const = 0;
  virtual int TotalLevelsCompleted() const = 0;
  virtual bool IsRandomModeActive() const = 0;
  virtual TimeControllerType ActiveLevelTimeController() const = 0;
  virtual AdPlacementTrigger LevelCompleteAdPlacementTrigger() const = 0;
  virtual bool IsSupportedLevelType(LevelType levelType) const = 0;

  // Builds the current level anew, saves it and counts an attempt.
  virtual std::shared_ptr<LevelModel> CreateCurrentLevel(bool paidEntry) = 0;
  virtual void SaveLevel(const LevelModel& level) = 0;
  // Replaces the level in progress by a new one.
  virtual void RestartLevel() = 0;
  // Forgets the level in progress.
  virtual void ResetLevel() = 0;
  virtual void CompleteLevel(int revealedLettersAmount) = 0;
  // The saved level in progress; throws where it can't be restored.
  virtual std::shared_ptr<LevelModel> LoadCurrentLevel() = 0;
  virtual void RejectLevel() = 0;
};

}  // namespace game
