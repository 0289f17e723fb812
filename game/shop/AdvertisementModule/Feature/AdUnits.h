#pragma once

#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/shop/AdvertisementModule/Feature/AdUnitLoaders.h"
#include "game/shop/AdvertisementModule/Feature/AutoRetriesDisableService.h"
#include "game/shop/AdvertisementModule/Feature/IAdUnitLoaderStrategy.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdUnits.h"

namespace game {

// Base of the three formats: wakes up with the ad network, reports what ads earn, and remembers when one was last over.
template <std::derived_from<IAdUnit> TUnit>
class AdBaseUnit : public Object, public TUnit, public engine::IInitializable, public engine::IDisposable {
 public:
  DateTime LastShowTime() const override { return _lastShowTime; }
  void Initialize() override;
  void Dispose() override { _subscriptions.clear(); }

 protected:
  AdBaseUnit(AdUnitType type, std::string lastShowTimePrefsKey, engine::IAdMediation& mediation,
             IServerDateTimeProvider& clock, BaseAdAnalytics& analytics)
      : _type(type),
        _mediation(mediation),
        _lastShowTimePrefsKey(std::move(lastShowTimePrefsKey)),
        _clock(clock),
        _baseAnalytics(analytics) {}

  // The network has started.
  virtual void Start() = 0;
  bool IsInitialized() const { return _isInitialized; }
  void SaveLastShowTime();
  void UntilDisposed(Subscription subscription) { _subscriptions.push_back(std::move(subscription)); }

  const AdUnitType _type;
  engine::IAdMediation& _mediation;

 private:
  void OnRevenuePaid(const SdkAd* ad);

  const std::string _lastShowTimePrefsKey;
  IServerDateTimeProvider& _clock;
  BaseAdAnalytics& _baseAnalytics;
  DateTime _lastShowTime = std::chrono::sys_days(std::chrono::year(1) / 1 / 1);  // never, so that all waits are over
  bool _isInitialized = false;
  std::vector<Subscription> _subscriptions;
};

class BannerAdUnit final : public AdBaseUnit<IBannerAd> {
 public:
  BannerAdUnit(engine::IAdMediation& mediation, IServerDateTimeProvider& clock, BannerAdAnalytics& analytics,
               BannerAdLoader& loader)
      : AdBaseUnit(AdUnitType::Banner, "LastBannerShowTime", mediation, clock, analytics),
        _analytics(analytics),
        _loader(loader) {}

  bool IsReady() const override { return !_loader.ReadyAdUnit().empty(); }
  bool IsShown() const override { return _shown != nullptr; }
  bool Show(std::shared_ptr<AdUnitContext> context) override;
  void Hide() override;

 protected:
  void Start() override;

 private:
  void TryHide();

  BannerAdAnalytics& _analytics;
  BannerAdLoader& _loader;
  std::shared_ptr<AdUnitContext> _shown;
};

// Base of the two that fill the screen: their strategy does the work.
template <std::derived_from<IAdUnit> TUnit>
class ScreenAdUnit : public AdBaseUnit<TUnit> {
 public:
  bool IsReady() const override { return _strategy && _strategy->IsReady(); }

 protected:
  ScreenAdUnit(AdUnitType type, std::string lastShowTimePrefsKey, engine::IAdMediation& mediation,
               IServerDateTimeProvider& clock, BaseAdAnalytics& analytics, AutoRetriesDisableService& autoRetries,
               std::vector<IAdUnitLoaderStrategy*> strategies, IAdLoadStrategySettings& strategySettings)
      : AdBaseUnit<TUnit>(type, std::move(lastShowTimePrefsKey), mediation, clock, analytics),
        _autoRetries(autoRetries),
        _strategies(std::move(strategies)),
        _strategySettings(strategySettings) {}

  void Start() override;
  // The strategy is there, and heard before it starts.
  virtual void Listen(IAdUnitLoaderStrategy& strategy) = 0;
  IAdUnitLoaderStrategy& Strategy() const;

 private:
  AutoRetriesDisableService& _autoRetries;
  const std::vector<IAdUnitLoaderStrategy*> _strategies;
  IAdLoadStrategySettings& _strategySettings;
  IAdUnitLoaderStrategy* _strategy = nullptr;
};

class InterstitialAdUnit final : public ScreenAdUnit<IInterstitialAd> {
 public:
  InterstitialAdUnit(engine::IAdMediation& mediation, IServerDateTimeProvider& clock,
                     InterstitialAdAnalytics& analytics, AutoRetriesDisableService& autoRetries,
                     std::vector<IAdUnitLoaderStrategy*> strategies, IAdLoadStrategySettings& strategySettings,
                     IUserAdPersistentData& watchedAds)
      : ScreenAdUnit(AdUnitType::Interstitial, "LastInterstitialShowTime", mediation, clock, analytics, autoRetries,
                     std::move(strategies), strategySettings),
        _analytics(analytics),
        _watchedAds(watchedAds) {}

  Task<bool> ShowAsync(std::shared_ptr<InterstitialAdContext> context) override;

 protected:
  void Listen(IAdUnitLoaderStrategy& strategy) override;

 private:
  InterstitialAdAnalytics& _analytics;
  IUserAdPersistentData& _watchedAds;
};

class RewardedAdUnit final : public ScreenAdUnit<IRewardedAd> {
 public:
  RewardedAdUnit(engine::IAdMediation& mediation, IServerDateTimeProvider& clock, RewardedAdAnalytics& analytics,
                 AutoRetriesDisableService& autoRetries, std::vector<IAdUnitLoaderStrategy*> strategies,
                 IAdLoadStrategySettings& strategySettings, IUserAdPersistentData& watchedAds)
      : ScreenAdUnit(AdUnitType::Rewarded, "LastRewardedShowTime", mediation, clock, analytics, autoRetries,
                     std::move(strategies), strategySettings),
        _analytics(analytics),
        _watchedAds(watchedAds) {}

  Task<bool> ShowAsync(std::shared_ptr<RewardedAdContext> context) override;

 protected:
  void Listen(IAdUnitLoaderStrategy& strategy) override;

 private:
  RewardedAdAnalytics& _analytics;
  IUserAdPersistentData& _watchedAds;
};

}  // namespace game
