#pragma once

#include "game/shop/AdvertisementModule/Feature/AdPool.h"
#include "game/shop/AdvertisementModule/Feature/IAdUnitLoaderStrategy.h"
#include "game/shop/AdvertisementModule/Infrastructure/IBigAdProvider.h"

namespace game {

// Holds the pools, which fill where the configuration wants them, and shows the dearest of their ads.
class BigAdsPoolProvider final : public Object,
                                 public IBigAdProvider,
                                 public IAdPools,
                                 public engine::IInitializable,
                                 public engine::IDisposable {
 public:
  BigAdsPoolProvider(engine::Container& container, engine::IAdMediation& mediation, AdsPoolEventSystem& events,
                     ICrashlyticsManager& crashlyticsManager, IAdLoadStrategySettings& strategySettings,
                     IInterstitialAdPoolSettings& interstitialSettings, IRewardedAdPoolSettings& rewardedSettings,
                     engine::Id<AdUnitType::Interstitial, IAdIdentifiers> interstitials,
                     engine::Id<AdUnitType::Rewarded, IAdIdentifiers> rewarded)
      : _container(container),
        _mediation(mediation),
        _events(events),
        _crashlyticsManager(crashlyticsManager),
        _strategySettings(strategySettings),
        _interstitialSettings(interstitialSettings),
        _rewardedSettings(rewardedSettings),
        _interstitials(interstitials),
        _rewarded(rewarded) {}

  void Initialize() override;
  void Dispose() override;

  int ReadyInterstitialsCount() const override { return _interstitialPool ? _interstitialPool->ReadyAdsCount() : 0; }
  int ReadyRewardedCount() const override { return _rewardedPool ? _rewardedPool->ReadyAdsCount() : 0; }

  bool UseInterAsRewarded() const override { return _useInterAsRewarded; }
  bool HasRewarded() const override {
    return ReadyRewardedCount() > 0 || (_useInterAsRewarded && ReadyInterstitialsCount() > 0);
  }
  bool HasInterstitial() const override { return ReadyInterstitialsCount() > 0; }
  Task<bool> ShowAdAsync(AdUnitType adUnitType, std::shared_ptr<AdUnitContext> context) override;
  void LogAllAdUnits() override;

 private:
  void Fill();
  std::shared_ptr<AdPool> CreatePool(AdUnitType type, IAdPoolSettings& settings, IAdIdentifiers& identifiers);
  std::shared_ptr<AdLoop> ChooseAd(AdUnitType type) const;

  // Only who reports on ads needs to know the pools, and the pools need those reports.
  engine::Container& _container;
  engine::IAdMediation& _mediation;
  AdsPoolEventSystem& _events;
  ICrashlyticsManager& _crashlyticsManager;
  IAdLoadStrategySettings& _strategySettings;
  IInterstitialAdPoolSettings& _interstitialSettings;
  IRewardedAdPoolSettings& _rewardedSettings;
  IAdIdentifiers& _interstitials;
  IAdIdentifiers& _rewarded;

  std::shared_ptr<AdPool> _rewardedPool;
  std::shared_ptr<AdPool> _interstitialPool;
  bool _useInterAsRewarded = false;
  std::map<AdUnitType, CustomErrorAdInfo> _lastLoadErrors;
  std::vector<Subscription> _subscriptions;
};

// Leaves everything to the pools.
class AdUnitPoolingLoader : public Object, public IAdUnitLoaderStrategy {
 public:
  AdUnitType AdType() const override { return _type; }
  AdUnitLoadStrategy LoadStrategy() const override { return AdUnitLoadStrategy::Pooling; }
  void Initialize() override;
  bool IsReady() const override {
    return _type == AdUnitType::Rewarded ? _provider.HasRewarded() : _provider.HasInterstitial();
  }
  Task<bool> ShowAsync(std::shared_ptr<AdUnitContext> context) override {
    return _provider.ShowAdAsync(_type, std::move(context));
  }

 protected:
  AdUnitPoolingLoader(AdUnitType type, IBigAdProvider& provider, AdsPoolEventSystem& events)
      : _type(type), _provider(provider), _events(events) {}

 private:
  const AdUnitType _type;
  IBigAdProvider& _provider;
  AdsPoolEventSystem& _events;
  std::vector<Subscription> _subscriptions;
};

struct InterstitialAdUnitPoolingLoader final : AdUnitPoolingLoader {
  InterstitialAdUnitPoolingLoader(IBigAdProvider& provider, AdsPoolEventSystem& events)
      : AdUnitPoolingLoader(AdUnitType::Interstitial, provider, events) {}
};
struct RewardedAdUnitPoolingLoader final : AdUnitPoolingLoader {
  RewardedAdUnitPoolingLoader(IBigAdProvider& provider, AdsPoolEventSystem& events)
      : AdUnitPoolingLoader(AdUnitType::Rewarded, provider, events) {}
};

}  // namespace game
