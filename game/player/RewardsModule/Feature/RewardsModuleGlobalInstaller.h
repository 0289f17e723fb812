#pragma once

#include "engine/core/Container.h"
#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/player/RewardsModule/Feature/RewardIconsesProvider.h"
#include "game/player/RewardsModule/Feature/RewardPrefabProvider.h"
#include "game/player/RewardsModule/Feature/RewardsService.h"

namespace game {

struct RewardsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    BindAsset<RewardsAsset>(project, "Collections/RewardsAsset");
    project.Bind<IRewardsService>().To<RewardsService>().AsSingle();
    project.Bind<IRewardPrefabProvider>().To<RewardPrefabProvider>().AsSingle();
    project.Bind<IRewardIconsProvider, engine::IInitializable, engine::IDisposable>()
        .To<RewardIconsesProvider>()
        .AsSingle();
  }
};

}  // namespace game
