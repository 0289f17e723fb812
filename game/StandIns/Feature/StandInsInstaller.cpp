#include "game/StandIns/Feature/StandInsInstaller.h"

#include "game/StandIns/Feature/Absent.h"
#include "game/StandIns/Feature/Journey.h"
#include "game/StandIns/Feature/Lobby.h"
#include "game/StandIns/Feature/OutsideServices.h"
#include "game/StandIns/Feature/PlayInstaller.h"
#include "game/StandIns/Feature/StartedServices.h"

namespace game {

void StandInsInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<IJourneyProgressModel>().To<stand_ins::JourneyProgressModel>().AsSingle();
  project.Bind<ILevelProgressManager, ILevelTypeManager>().To<stand_ins::Journey>().AsSingle();
  project.Bind<ILevelManager>().To<stand_ins::LevelManager>().AsSingle();
  project.Bind<IStarLevelService>().To<stand_ins::StarLevels>().AsSingle();
  project.Bind<IActiveLevelDataTracker>().To<stand_ins::ActiveLevelData>().AsSingle();
  project.Bind<IPictureSpriteProvider>().To<stand_ins::LevelPictures>().AsSingle();
  project.Bind<IAdBreakOfferService>().To<stand_ins::AdBreak>().AsSingle();
  project.Bind<ITournamentInGameService>().To<stand_ins::Tournament>();
  for (const TutorialType type : stand_ins::kMissingTutorials)
    project.Bind<ITutorialActivationCondition>().ToInstance(std::make_shared<stand_ins::MissingTutorial>(type));
  project.Install<stand_ins::LobbyInstaller>();
  project.Install<stand_ins::PlayInstaller>();
  project.Bind<IBoosterProcessor>().To<stand_ins::Boosters>().AsSingle();
  project.Bind<IGameplayCheatProcessor>().To<stand_ins::Cheats>().AsSingle();
  project.Bind<IGameplayAdManager, IRewardedAdFacade>().To<stand_ins::Ads>().AsSingle();
  project.Bind<IGameplayAnalytics>().To<stand_ins::GameplayAnalytics>().AsSingle();
  project.Bind<ILetterCollectibleFactory>().To<stand_ins::LetterCollectibles>().AsSingle();
  project.Bind<ICopyCipherHighlightBehavior>().To<stand_ins::CopyCipherHighlight>().AsSingle();
  project.Bind<IBoosterInventoryManager>().To<stand_ins::BoosterCounts>().AsSingle();
  project.Bind<IOfferManager>().To<stand_ins::Offers>().AsSingle();
  project.Bind<IProfileService, IProfileItemsProvider, IProfileItemsRewardsProvider>()
      .To<stand_ins::ProfileItems>()
      .AsSingle();
  project.Bind<IStoreInitializerService>().To<stand_ins::Store>().AsSingle();
  project.Bind<ILevelsPreloadService>().To<stand_ins::LevelPacks>().AsSingle();
  project.Bind<ITimeManagementService>().To<stand_ins::PlayTime>().AsSingle();

  project.Bind<engine::IAppAnalytics>().To<engine::AppAnalyticsStandIn>().AsSingle();
  project.Bind<IFirebaseAnalyticsAdapter>().To<stand_ins::AppAnalytics>().AsSingle();
  project.Bind<engine::IPush>().To<engine::PushStandIn>().AsSingle();
  project.Bind<INotificationManager>().To<stand_ins::Notifications>().AsSingle();
  project.Bind<ISessionIdAnalytics>().To<stand_ins::SessionNumber>().AsSingle();
  project.Bind<IDoNotSellFlagProvider, IDoNotSellStateHandler>().To<stand_ins::DoNotSell>().AsSingle();
  project.Bind<IAdvertisement>().To<stand_ins::Advertising>().AsSingle();
  project.Bind<IDebugPanelProvider>().To<stand_ins::DebugPanel>().AsSingle();
}

}  // namespace game
