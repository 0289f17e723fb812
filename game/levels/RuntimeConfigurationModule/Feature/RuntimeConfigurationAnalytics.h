#pragma once

#include "game/levels/RuntimeConfigurationModule/Feature/LevelBatchRequest.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsPreloadService.h"
#include "game/online/Configurations/Infrastructure/IRuntimeConfigurationsManager.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

// A download of levels as analytics sees it.
struct RuntimeConfigsLoading {
  struct Levels {
    LevelBatchRequest request;
    int progress = 0;  // how far the player is there
  };
  PreloadReason reason = PreloadReason::Initial;
  int fetchIndex = 0;
  std::vector<Levels> levels;
};

class RuntimeConfigurationAnalytics {
 public:
  explicit RuntimeConfigurationAnalytics(IAnalytics& analytics) : _analytics(analytics) {}

  void SendStartedLoading(const RuntimeConfigsLoading& loading);
  void SendFinishedLoading(const RuntimeConfigsLoading& loading, float loadingTime,
                           const std::vector<AppliedBatchInfo>& applied);

 private:
  IAnalytics& _analytics;
};

// Of the levels that came for a request; 0 where none came.
int CountApplied(const std::vector<AppliedBatchInfo>& applied, LevelGroup group);

}  // namespace game
