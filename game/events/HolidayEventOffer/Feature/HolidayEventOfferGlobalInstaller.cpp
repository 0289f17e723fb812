#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferAnalytics.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferLobbyWidget.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferPopups.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferService.h"
#include "game/events/HolidayEventOffer/Feature/HolidayOffers.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

void HolidayEventOfferGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "HolidayEventOffer");
  module.Bind<HolidayOfferTools>().AsSingle();
  module.Bind<HolidayOfferPopupServices>().AsSingle();
  CreateOffer(module, OfferNames::HolidayOffer)
      .WithService<IHolidayEventOfferService, HolidayEventOfferService>()
      .WithDataService<HolidayEventOfferDataService, HolidayEventOfferDataService>()
      .WithPlacement<HolidayEventOfferLobbyWidgetPresenter>(OfferPlacements::LobbyV1, "Lobby/HolidayOffer")
      .Bind();
  module.Share<IHolidayEventOfferAnalytics>().To<HolidayEventOfferAnalytics>().AsSingle();
  BindScreen<HolidayEventFirstOfferPresenter>(module, NavigationRoutes::HolidayFirstOfferPopup);
  BindScreen<HolidayEventBestDealOfferPresenter>(module, NavigationRoutes::HolidayBestDealOfferPopup);
  BindScreen<HolidayEventLastChanceOfferPresenter>(module, NavigationRoutes::HolidayLastChanceOfferPopup);
}

}  // namespace game
