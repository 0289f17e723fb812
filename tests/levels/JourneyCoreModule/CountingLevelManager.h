/*
 * Answers the level manager interface with fixed values: counts are 0, flags are false and the
 * other getters give a default value. SaveLevel and RejectAllLevels leave a trace, as each raises
 * a public counter that a test can read after running the code that holds the manager.
 */
#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"

namespace game {

// Has no levels, and counts what it is asked to do.
struct CountingLevelManager final : ILevelManager {
  int TotalLevelsCompleted() const override { return 0; }
  bool IsLevelInProgress(LevelType) const override { return false; }
  int GetCurrentLevelAttempts(LevelType) const override { return 0; }
  bool IsRandomModeActive(LevelType) const override { return false; }
  int GetTotalCompletedLevels(LevelType) const override { return 0; }
  TimeControllerType GetActiveLevelTimeController(LevelType) const override { return {}; }
  AdPlacementTrigger GetLevelCompleteAdPlacementTrigger(LevelType) const override { return {}; }
  // Null comes from LoadCurrentLevel too, so code that uses the level without asking first can't
  // run against this manager.
  std::shared_ptr<LevelModel> CreateLevelByType(LevelType, bool) override { return nullptr; }
  std::shared_ptr<LevelModel> LoadCurrentLevel(LevelType) override { return nullptr; }
  void SaveLevel(const LevelModel&) override { ++saves; }
  void RestartLevel(LevelType) override {}
  void RejectLevel(LevelType) override {}
  void RejectAllLevels() override { ++rejections; }
  void CompleteLevel(LevelType, int) override {}

  int saves = 0;
  int rejections = 0;
};

}  // namespace game
