#include "game/events/Tournament/Feature/TournamentGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/events/Tournament/Feature/Backend/TournamentCacheProvider.h"
#include "game/events/Tournament/Feature/Backend/TournamentInteractor.h"
#include "game/events/Tournament/Feature/Course/TournamentCooldownController.h"
#include "game/events/Tournament/Feature/Course/TournamentEndHandlerProcess.h"
#include "game/events/Tournament/Feature/Score/TournamentInGameService.h"
#include "game/events/Tournament/Feature/Score/TournamentStreaks.h"
#include "game/events/Tournament/Feature/TournamentAnalyticsSender.h"
#include "game/events/Tournament/Feature/TournamentOfferService.h"
#include "game/events/Tournament/Feature/TournamentProfileService.h"
#include "game/events/Tournament/Feature/TournamentScreens.h"
#include "game/events/Tournament/Feature/TournamentSessionModel.h"
#include "game/events/Tournament/Feature/TournamentSettingsProvider.h"
#include "game/events/Tournament/Feature/Widget/TournamentWidgetPresenter.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"

namespace game {
namespace {

void BindCommands(Module& module) {
  module.Bind<TournamentCommandServices>().AsSingle();
  module.Bind<GetAvailableTournamentCommand>().AsSingle();
  module.Bind<JoinTournamentCommand>().AsSingle();
  module.Bind<GetTournamentStateCommand>().AsSingle();
  module.Bind<SyncTournamentScoreCommand>().AsSingle();
  module.Bind<ClaimTournamentRewardCommand>().AsSingle();
  module.Bind<UpdateUserProfileCommand>().AsSingle();
}

void BindCourse(Module& module) {
  module.Bind<TournamentStateInstancesFactory>().AsSingle();
  module.Share<TournamentStateController, engine::ILateDisposable>().To<TournamentStateController>().AsSingle();
  module.Share<TournamentInitializer, engine::IInitializable, engine::ILateDisposable>()
      .To<TournamentInitializer>()
      .AsSingle();
  module.Share<engine::IInitializable, engine::ILateDisposable>().To<TournamentCooldownController>().AsSingle();
}

}  // namespace

// A won level: TournamentInGameService counts its trophies, TournamentInteractor puts them on the board at once and
// sends them, and the backend's answer sets the standings right. Where a tournament is in its course, and what leads
// on, stands above TournamentStateInstancesFactory.
void TournamentGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "Tournament");
  CreateOffer(module, OfferNames::TournamentOffer)
      .WithService<ITournamentOfferService, TournamentOfferService>()
      .WithDataService<TournamentOfferDataService, TournamentOfferDataService>()
      .WithPlacement<TournamentWidgetPresenter>(OfferPlacements::LobbyV1, "Lobby/TournamentWidget")
      .Bind();
  module.Share<ITournamentSessionModel>().To<TournamentSessionModel>().AsSingle();
  module.Share<ITournamentInteractor>().To<TournamentInteractor>().AsSingle();
  module.Share<ITournamentSettingsProvider>().To<TournamentSettingsProvider>().AsSingle();
  module.Share<ITournamentCacheProvider>().To<TournamentCacheProvider>().AsSingle();
  module.Share<ITournamentStreakProvider>().To<TournamentStreakProvider>().AsSingle();
  module.Share<ITournamentReviewDataFactory>().To<TournamentReviewDataFactory>().AsSingle();
  module.Share<ITournamentProfileService>().To<TournamentProfileService>().AsSingle();
  module.Share<ITournamentAnalyticsSender>().To<TournamentAnalyticsSender>().AsSingle();
  module.Share<ITournamentEndHandlerProcess>().To<TournamentEndHandlerProcess>().AsSingle();
  module.Share<ITournamentInGameService>().To<TournamentInGameService>().AsTransient();
  BindCommands(module);
  BindCourse(module);
  BindTournamentScreens(module);
}

}  // namespace game
