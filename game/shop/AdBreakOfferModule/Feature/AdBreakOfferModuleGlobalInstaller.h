#pragma once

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
  }
};

}  // namespace game
