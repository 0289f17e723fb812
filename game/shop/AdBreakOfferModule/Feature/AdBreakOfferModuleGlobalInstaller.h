#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/shop/AdBreakOfferModule/Feature/AdBreakGameplayPopup.h"
#include "game/shop/AdBreakOfferModule/Feature/AdBreakOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"

namespace game {

struct AdBreakOfferModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "AdBreakOfferModule");
    CreateOffer(module, OfferNames::AdBreakOffer)
        .WithService<IAdBreakOfferService, AdBreakOfferService>()
        .WithDataService<AdBreakOfferDataService>()
        .Bind();
    BindScreen<AdBreakGameplayPopupPresenter>(module, NavigationRoutes::AdBreakGameplayPopup);
  }
};

}  // namespace game
