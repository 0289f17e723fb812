#pragma once

#include "engine/platform/ReviewStandIn.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/player/GameAppReviewModule/Feature/GameAppReviewManager.h"

namespace game {

struct GameAppReviewModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "GameAppReviewModule");
    module.Bind<engine::IReview>().To<engine::ReviewStandIn>().AsSingle();
    module.Bind<RateUsDialog>().AsSingle();
    module.Share<IGameAppReviewManager, engine::IDisposable>().To<GameAppReviewManager>().AsSingle();
  }
};

}  // namespace game
