#include "game/shop/AdvertisementModule/Feature/AdvertisementModuleGlobalInstaller.h"

#include "engine/platform/AdMediationStandIn.h"
#include "engine/platform/AdQualityStandIn.h"
#include "engine/platform/BidPartnerStandIn.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/shop/AdvertisementModule/Feature/AdInfoService.h"
#include "game/shop/AdvertisementModule/Feature/AdUnitSequentialLoaders.h"
#include "game/shop/AdvertisementModule/Feature/AdUnits.h"
#include "game/shop/AdvertisementModule/Feature/AppLovinAdService.h"
#include "game/shop/AdvertisementModule/Feature/BigAdsPoolProvider.h"

namespace game {

void AdvertisementModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  using engine::IDisposable, engine::IInitializable;
  Module module(project, "AdvertisementModule");

  // The network and its companions.
  module.Share<engine::IAdMediation>().To<engine::AdMediationStandIn>().AsSingle();
  module.Bind<engine::IBidPartner>().To<engine::BidPartnerStandIn>().AsSingle();
  module.Bind<engine::IAdQuality>().To<engine::AdQualityStandIn>().AsSingle();
  module.Share<IAdvertisement>().To<AppLovinAdService>().AsSingle();
  module.Bind<AmazonSDKManager>().AsSingle();
  module.Bind<AutoRetriesDisableService>().AsSingle();

  // The three formats.
  module.Share<IBannerAd, IInitializable, IDisposable>().To<BannerAdUnit>().AsSingle();
  module.Share<IInterstitialAd, IInitializable, IDisposable>().To<InterstitialAdUnit>().AsSingle();
  module.Share<IRewardedAd, IInitializable, IDisposable>().To<RewardedAdUnit>().AsSingle();

  // Loading one after the other …
  module.Bind<AdRequester>().AsSingle();
  module.Bind<BannerAdLoader>().AsSingle();
  module.Bind<InterstitialAdLoader>().AsSingle();
  module.Bind<RewardedAdLoader>().AsSingle();
  module.Bind<IAdUnitLoaderStrategy>().To<InterstitialAdUnitSequentialLoader>().AsSingle();
  module.Bind<IAdUnitLoaderStrategy>().To<RewardedAdUnitSequentialLoader>().AsSingle();
  module.Share<AdsSequenceEventSystem>().AsSingle();

  // … or in pools.
  module.Share<IBigAdProvider, IAdPools, IInitializable, IDisposable>().To<BigAdsPoolProvider>().AsSingle();
  module.Bind<AdLoopServices>().AsSingle();
  module.Bind<IAdUnitLoaderStrategy>().To<InterstitialAdUnitPoolingLoader>().AsSingle();
  module.Bind<IAdUnitLoaderStrategy>().To<RewardedAdUnitPoolingLoader>().AsSingle();
  module.Share<AdsPoolEventSystem>().AsSingle();

  module.Share<AdScreen, IDisposable>().To<AdScreen>().AsSingle();
  module.Share<IAdInfoService>().To<AdInfoService>().AsSingle();
  module.Bind<AdAnalyticsSinks>().AsSingle();
  module.Bind<BannerAdAnalytics>().AsSingle();
  module.Bind<InterstitialAdAnalytics>().AsSingle();
  module.Bind<RewardedAdAnalytics>().AsSingle();
}

}  // namespace game
