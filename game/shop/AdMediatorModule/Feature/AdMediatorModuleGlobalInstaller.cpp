#include "game/shop/AdMediatorModule/Feature/AdMediatorModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/shop/AdMediatorModule/Feature/AdFacades.h"
#include "game/shop/AdMediatorModule/Feature/AdTriggerHandlers.h"
#include "game/shop/AdMediatorModule/Feature/BannerAdAppearanceHandler.h"
#include "game/shop/AdMediatorModule/Feature/GameplayAdManager.h"

namespace game {

void AdMediatorModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  using engine::IDisposable, engine::IInitializable;
  Module module(project, "AdMediatorModule");
  module.Share<IGameplayAdManager>().To<GameplayAdManager>().AsSingle();
  module.Share<IRewardedAdFacade>().To<RewardedAdFacade>().AsSingle();
  module.Share<IInterstitialAdFacade>().To<InterstitialAdFacade>().AsSingle();
  module.Share<IBannerAdFacade>().To<BannerAdFacade>().AsSingle();

  module.Bind<AdTriggerServices>().AsSingle();
  module.Share<IAdTriggerHandlerRegistry>().To<AdTriggerHandlerRegistry>().AsSingle();
  module.Share<AdAnalytics, IInitializable, IDisposable>().To<AdAnalytics>().AsSingle();
  module.Share<IInitializable, IDisposable>().To<AdRevenueHandler>().AsSingle();
  module.Share<BannerStrip, IInitializable, IDisposable>().To<BannerStrip>().AsSingle();
  module.Share<IInitializable, IDisposable>().To<BannerAdAppearanceHandler>().AsSingle();
}

}  // namespace game
