#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferSectionLobbyPresenter.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionOfferService.h"
#include "game/events/DailyMissionOfferModule/Feature/DailyMissionWelcomePopup.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"

namespace game {

void DailyMissionOfferModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "DailyMissionOffer");
  module.Bind<DailyMissionConfigLoader>().AsSingle();
  module.Bind<DailyMissionAnalytics>().AsSingle();
  CreateOffer(module, OfferNames::DailyMissionOffer)
      .WithService<IDailyMissionOfferService, DailyMissionOfferService>()
      .WithDataService<DailyMissionOfferDataService, DailyMissionOfferDataService>()
      .WithPlacement<DailyMissionOfferSectionLobbyPresenter>(OfferPlacements::LobbyV1, "Lobby/DailyMissions")
      .Bind();
  module.Bind<IGoalController>().To<AnyLevelGoalController>().AsTransient();
  module.Bind<IGoalController>().To<PlayGameTimeController>().AsTransient();
  BindScreen<DailyMissionWelcomePopupPresenter>(module, NavigationRoutes::DailyMissionWelcomePopup);
}

}  // namespace game
