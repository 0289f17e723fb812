#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/shop/OffersModule/Feature/GiftOfferRewardPopup.h"
#include "game/shop/OffersModule/Feature/OfferManager.h"
#include "game/shop/OffersModule/Feature/OfferPresenterFactory.h"
#include "game/shop/OffersModule/Feature/OfferRewardService.h"

namespace game {

struct OffersModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IOfferManager>().To<OfferManager>().AsSingle();
    project.Bind<IOfferPresenterFactory>().To<OfferPresenterFactory>().AsSingle();
    project.Bind<IOfferRewardService>().To<OfferRewardService>().AsSingle();
    BindScreen<GiftOfferRewardPopupPresenter>(project, NavigationRoutes::GiftOfferRewardPopup);
  }
};

}  // namespace game
