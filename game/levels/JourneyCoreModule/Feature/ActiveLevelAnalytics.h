#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"

namespace game {

class ActiveLevelAnalytics final : public IActiveLevelAnalytics, public IActiveLevelDataTracker {
 public:
  explicit ActiveLevelAnalytics(ILevelProgressManager& levelProgressManager)
      : _levelProgressManager(levelProgressManager) {}

  void AddActiveLevelParameters(AnalyticsParameters& parameters) override;
  void SetActiveLevelData(const std::string& gameplayLevelId, const std::string& levelType) override;
  void ResetActiveLevelData() override { _active.reset(); }

 private:
  struct ActiveLevel {
    // Where the journey was when the level began.
    int levelNumber;
    std::string levelId;
    // What is played, of the journey or not.
    std::string gameplayLevelId;
    std::string levelType;
  };
  ActiveLevel JourneyPosition() {
    return {_levelProgressManager.CurrentLevel(), _levelProgressManager.GetCurrentJourneyLevelId(), "", ""};
  }

  ILevelProgressManager& _levelProgressManager;
  std::optional<ActiveLevel> _active;
};

}  // namespace game
