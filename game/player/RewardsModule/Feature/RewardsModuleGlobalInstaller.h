#pragma once

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/player/RewardsModule/Feature/RewardIconsesProvider.h"
#include "game/player/RewardsModule/Feature/RewardPrefabProvider.h"
#include "game/player/RewardsModule/Feature/RewardsService.h"

namespace game {

class RewardsModuleGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    BindAsset<RewardsAsset>(project, "Collections/RewardsAsset");
    project.Bind<IRewardsService>().To<RewardsService>().AsSingle();
    project.Bind<IRewardPrefabProvider>().To<RewardPrefabProvider>().AsSingle();
    project.Bind<IRewardIconsProvider, engine::IInitializable, engine::IDisposable>()
        .To<RewardIconsesProvider>()
        .AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "RewardsModule"; }
};

}  // namespace game
