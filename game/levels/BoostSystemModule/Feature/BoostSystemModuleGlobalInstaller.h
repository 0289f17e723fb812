#pragma once

#include "game/levels/BoostSystemModule/Feature/BoosterAnalytics.h"
#include "game/levels/BoostSystemModule/Feature/BoosterCreator.h"
#include "game/levels/BoostSystemModule/Feature/BoosterTrackingService.h"
#include "game/levels/BoostSystemModule/Feature/BoosterViewCreator.h"
#include "game/levels/BoostSystemModule/Feature/ZephraneBoosterInventoryManager.h"

namespace game {

// Knows no booster itself: the modules that bring one bind its factories in the project.
struct BoostSystemModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IBoosterResourcesLoader>().To<AssetBoosterResourcesLoader>().AsSingle();
    project.Bind<IBoosterInventoryManager>().To<ZephraneBoosterInventoryManager>().AsSingle();
    project.Bind<IBoosterViewCreator>().To<BoosterViewCreator>().AsSingle();
    project.Bind<IBoosterCreator>().To<BoosterCreator>().AsSingle();
    project.Bind<IBoosterTrackingService>().To<BoosterTrackingService>().AsSingle();
    project.Bind<IBoosterAnalytics>().To<BoosterAnalytics>().AsSingle();
  }
};

}  // namespace game
