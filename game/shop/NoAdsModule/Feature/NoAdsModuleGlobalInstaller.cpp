#include "game/shop/NoAdsModule/Feature/NoAdsModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/shop/NoAdsModule/Feature/NoAdsButtons.h"
#include "game/shop/NoAdsModule/Feature/NoAdsOfferAnalytics.h"
#include "game/shop/NoAdsModule/Feature/NoAdsOfferService.h"
#include "game/shop/NoAdsModule/Feature/NoAdsProposalPopups.h"
#include "game/shop/NoAdsModule/Feature/NoAdsTemporaryOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"

namespace game {

void NoAdsModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "NoAdsModule");
  module.Share<AdFreePlay, engine::IInitializable, engine::IDisposable>().To<AdFreePlay>().AsSingle();
  module.Share<INoAdsOfferAnalytics>().To<NoAdsOfferAnalytics>().AsSingle();
  CreateOffer(module, OfferNames::NoAdsOffer)
      .WithService<INoAdsOfferService, NoAdsOfferService>()
      .WithDataService<NoAdsOfferDataService, NoAdsOfferDataService>()
      .WithPlacement<BuyNoAdsOfferButtonPresenter>(OfferPlacements::Store, "Store/NoAdsOffer")
      .WithPlacement<BuyNoAdsOfferButtonPresenter>(OfferPlacements::LobbyV1, "Lobby/NoAdsOffer")
      .Bind();
  CreateOffer(module, OfferNames::NoAdsTemporaryOffer)
      .WithService<INoAdsTemporaryOfferService, NoAdsTemporaryOfferService>()
      .WithDataService<NoAdsTemporaryOfferDataService>()
      .WithPlacement<BuyNoAdsTemporaryOfferStorePresenter>(OfferPlacements::Store, "Store/NoAdsTemporaryOffer")
      .WithPlacement<BuyNoAdsTemporaryOfferButtonPresenter>(OfferPlacements::LobbyV1, "Lobby/NoAdsTemporaryOffer")
      .Bind();

  using Routes = NavigationRoutes;
  BindScreen<NoAdsPurchaseProposalPopupPresenter>(module, Routes::NoAdsPurchaseProposalPopup);
  BindScreen<NoAdsTemporaryPurchaseProposalPopupPresenter>(module, Routes::NoAdsTemporaryPurchaseProposalPopup);
  BindScreen<NoAdsTemporarySpecialOfferPurchaseProposalPopupPresenter>(
      module, Routes::NoAdsTemporarySpecialOfferPurchaseProposalPopup);
}

}  // namespace game
