#pragma once

#include "game/levels/JourneyCoreModule/Feature/ActiveLevelAnalytics.h"
#include "game/levels/JourneyCoreModule/Feature/JourneyAnalytics.h"
#include "game/levels/JourneyCoreModule/Feature/JourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Feature/LevelAnalyticsModifierRegistry.h"
#include "game/levels/JourneyCoreModule/Feature/LevelManager.h"
#include "game/levels/JourneyCoreModule/Feature/LevelProgressManager.h"

namespace game {

// All in the project's container, where the level manager finds the managers of other modules too.
struct JourneyCoreModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<MilestoneAnalytics>().AsSingle();
    project.Bind<IJourneyProgressModel>().To<JourneyProgressModel>().AsSingle();
    project.Bind<IJourneyAnalytics>().To<JourneyAnalytics>().AsSingle();
    project.Bind<ILevelAnalyticsModifierRegistry>().To<LevelAnalyticsModifierRegistry>().AsSingle();
    project.Bind<ILevelProgressManager, ILevelTypeManager>().To<LevelProgressManager>().AsSingle();
    project.Bind<ILevelManager>().To<LevelManager>().AsSingle();
    project.Bind<IActiveLevelAnalytics, IActiveLevelDataTracker>().To<ActiveLevelAnalytics>().AsSingle();
  }
};

}  // namespace game
