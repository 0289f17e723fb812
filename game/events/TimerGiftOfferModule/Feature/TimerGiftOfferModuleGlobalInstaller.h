#pragma once

#include "game/events/TimerGiftOfferModule/Feature/StoreTimerGiftOffer.h"
#include "game/events/TimerGiftOfferModule/Feature/TimerGiftOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"

namespace game {

struct TimerGiftOfferModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "TimerGiftOfferModule");
    CreateOffer(module, OfferNames::TimerGiftOffer)
        .WithService<ITimerGiftOfferService, TimerGiftOfferService>()
        .WithDataService<TimerGiftOfferDataService, TimerGiftOfferDataService>()
        .WithPlacement<StoreTimerGiftOfferPresenter>(OfferPlacements::Store, "Store/TimerGiftOffer")
        .Bind();
  }
};

}  // namespace game
