#include "game/shop/NoAdsModule/Feature/NoAdsModuleGlobalInstaller.h"

#include "game/shop/NoAdsModule/Feature/NoAdsOfferAnalytics.h"
#include "game/shop/NoAdsModule/Feature/NoAdsOfferService.h"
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
      .Bind();
  CreateOffer(module, OfferNames::NoAdsTemporaryOffer)
      .WithService<INoAdsTemporaryOfferService, NoAdsTemporaryOfferService>()
      .WithDataService<NoAdsTemporaryOfferDataService>()
      .Bind();
}

}  // namespace game
