#pragma once

#include "content/AppsFlyerSettings.pb.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/MilestoneAnalytics.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

class LevelManager final : public ILevelManager {
 public:
  // Refuses to do without a manager for each type.
  LevelManager(const std::vector<ILevelTypeManager*>& managers, IAnalytics& analytics, MilestoneAnalytics& milestones,
               const AppsFlyerSettings& appsFlyerSettings);

  int TotalLevelsCompleted() const override { return Total(&ILevelTypeManager::TotalLevelsCompleted); }
  bool IsLevelInProgress(LevelType levelType) const override { return Of(levelType).IsLevelInProgress(); }
  int GetCurrentLevelAttempts(LevelType levelType) const override { return Of(levelType).CurrentLevelAttempts(); }
  bool IsRandomModeActive(LevelType levelType) const override { return Of(levelType).IsRandomModeActive(); }
  int GetTotalCompletedLevels(LevelType levelType) const override { return Of(levelType).TotalLevelsCompleted(); }
  TimeControllerType GetActiveLevelTimeController(LevelType levelType) const override {
    return Of(levelType).ActiveLevelTimeController();
  }
  AdPlacementTrigger GetLevelCompleteAdPlacementTrigger(LevelType levelType) const override {
    return Of(levelType).LevelCompleteAdPlacementTrigger();
  }
  std::shared_ptr<LevelModel> CreateLevelByType(LevelType levelType, bool paidEntry) override;
  std::shared_ptr<LevelModel> LoadCurrentLevel(LevelType levelType) override {
    return Of(levelType).LoadCurrentLevel();
  }
  void SaveLevel(const LevelModel& level) override { Of(level.levelType).SaveLevel(level); }
  void RestartLevel(LevelType levelType) override { Of(levelType).RestartLevel(); }
  void RejectLevel(LevelType levelType) override { Of(levelType).RejectLevel(); }
  void RejectAllLevels() override {
    for (ILevelTypeManager* manager : _byType) manager->RejectLevel();
  }
  void CompleteLevel(LevelType levelType, int lettersCount) override;

 private:
  ILevelTypeManager& Of(LevelType levelType) const { return *_byType.at(static_cast<size_t>(levelType)); }
  int Total(int (ILevelTypeManager::*count)() const) const;

  const std::vector<ILevelTypeManager*> _managers;
  std::array<ILevelTypeManager*, static_cast<size_t>(LevelType::HolidayStoryEvent) + 1> _byType;
  IAnalytics& _analytics;
  MilestoneAnalytics& _milestones;
  const AppsFlyerSettings& _appsFlyerSettings;
};

}  // namespace game
