#include "game/events/DailyChallengeModule/Feature/DailyChallengeOfferModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"
#include "game/events/DailyChallengeModule/Feature/DailyChallengeOfferService.h"
#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeLevelManager.h"
#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeLevelsLoaderProvider.h"
#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeOfferDataService.h"
#include "game/events/DailyChallengeModule/Feature/Screen/DailyChallengeCalendarPopup.h"
#include "game/events/DailyChallengeModule/Feature/Screen/DailyChallengeCalendarTutorialPresenter.h"
#include "game/events/DailyChallengeModule/Feature/Screen/DailyChallengePlayNewLevelPopup.h"
#include "game/events/DailyChallengeModule/Feature/Screen/DailyChallengeWelcomePopup.h"
#include "game/events/DailyChallengeModule/Feature/Widget/DailyChallengeWidgetPresenter.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {
namespace {

void BindScreens(Module& module) {
  BindScreen<DailyChallengeCalendarPopupPresenter>(module, NavigationRoutes::DailyChallengeCalendarPopup);
  BindScreen<DailyChallengePlayNewLevelPopupPresenter>(module, NavigationRoutes::DailyChallengePlayNewLevelPopup);
  BindScreen<DailyChallengeWelcomePopupPresenter>(module, NavigationRoutes::DailyChallengeWelcomePopup);
  module.Bind<DailyChallengeCalendarTutorialPresenter>().AsTransient();
  using Names = DailyChallengeTutorialItemNames;
  for (const char* const item : {Names::CalendarHeaderTutorialItem, Names::MonthCalendarTutorialItem,
                                 Names::CalendarDayCellTutorialItem, Names::PlayDailyChallengeButtonTutorialItem})
    BindTutorialItem(module.Container(), item);
}

}  // namespace

void DailyChallengeOfferModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "DailyChallengeOfferModule");
  CreateOffer(module, OfferNames::DailyChallengeOffer)
      .WithService<IDailyChallengeOfferService, DailyChallengeOfferService>()
      .WithDataService<DailyChallengeOfferDataService, IDailyChallengeOfferDataService>()
      .WithPlacement<DailyChallengeWidgetPresenter>(OfferPlacements::LobbyV1, "Lobby/DailyChallengeWidget")
      .Bind();
  module.Share<IDailyChallengeLevelManager, ILevelTypeManager>().To<DailyChallengeLevelManager>().AsSingle();
  project.Bind<ILevelsLoaderGroupProvider>().To<DailyChallengeLevelsLoaderProvider>().AsSingle();

  module.Bind<DailyChallengeCalendarController>().AsSingle();
  module.Bind<DailyChallengeAnalytics>().AsSingle();
  module.Share<CalendarImageLoaderProvider, engine::IDisposable>().To<CalendarImageLoaderProvider>().AsSingle();
  BindAsset<DailyChallengeCalendarConfig>(module.Container(), "Collections/DailyChallengeCalendarConfig");

  BindScreens(module);
  CreateSceneTransitionTo(project, NavigationRoutes::DailyChallengeGameplayScene)
      .WithSceneName(SceneConstants::GameplayScene)
      .WithSceneGameState(GameState::Gameplay)
      .WithSceneGameMode(GameMode::Standard)
      .WithCompositeCommandId("GamePlayCompositeCommand")
      .Bind();
}

}  // namespace game
