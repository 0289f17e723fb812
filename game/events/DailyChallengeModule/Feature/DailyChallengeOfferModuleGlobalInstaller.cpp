#include "game/events/DailyChallengeModule/Feature/DailyChallengeOfferModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"
#include "game/events/DailyChallengeModule/Feature/DailyChallengeOfferService.h"
#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeLevelManager.h"
#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeOfferDataService.h"

namespace game {

void DailyChallengeOfferModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "DailyChallengeOfferModule");
  module.Share<IDailyChallengeOfferService, engine::IDisposable>().To<DailyChallengeOfferService>().AsSingle();
  module.Share<IDailyChallengeOfferDataService>().To<DailyChallengeOfferDataService>().AsSingle();
  module.Share<IDailyChallengeLevelManager, ILevelTypeManager>().To<DailyChallengeLevelManager>().AsSingle();

  module.Bind<DailyChallengeCalendarController>().AsSingle();
  module.Bind<DailyChallengeAnalytics>().AsSingle();
  module.Share<CalendarImageLoaderProvider, engine::IDisposable>().To<CalendarImageLoaderProvider>().AsSingle();
  BindAsset<DailyChallengeCalendarConfig>(module.Container(), "Collections/DailyChallengeCalendarConfig");

  CreateSceneTransitionTo(project, NavigationRoutes::DailyChallengeGameplayScene)
      .WithSceneName(SceneConstants::GameplayScene)
      .WithSceneGameState(GameState::Gameplay)
      .WithSceneGameMode(GameMode::Standard)
      .WithCompositeCommandId("GamePlayCompositeCommand")
      .Bind();
}

}  // namespace game
