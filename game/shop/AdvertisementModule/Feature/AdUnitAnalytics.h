#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAppsFlyerAnalytics.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSenderServiceWrapper.h"
#include "game/outside/FirebaseAnalyticsModule/Infrastructure/IFirebaseAnalyticsAdapter.h"
#include "game/shop/AdvertisementModule/Feature/IAdPools.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdLayerSettings.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdInfoService.h"

namespace game {

// Everybody who hears of ads.
struct AdAnalyticsSinks {
  IAnalytics& analytics;
  IFirebaseAnalyticsAdapter& firebaseAnalytics;
  IAppsFlyerAnalytics& appsFlyerAnalytics;
  ITelemetryEventSenderServiceWrapper& telemetry;
  ICrashlyticsManager& crashlyticsManager;
};

// Reports the ads of one format: what they earn, and when they fail.
class BaseAdAnalytics {
 public:
  // The names that differ from format to format.
  struct Names {
    const char* totalWatched;
    const char* revenue;
    const char* loadFailed;
    const char* displayFailed;
  };

  void SendRevenuePaidAnalyticsData(const SdkAd& ad);
  void SendLoadFailedAnalyticsData(const SdkError& error);
  void SetCustomCrashlyticsKey(const std::string& key, const std::string& value) {
    _sinks.crashlyticsManager.SetCustomKey(key, {value});
  }
  // A report that fails concerns nobody but those who mend it.
  void Guard(const std::function<void()>& report);

 protected:
  BaseAdAnalytics(AdAnalyticsSinks& sinks, const Names& names) : _sinks(sinks), _names(names) {}

  void CountWatched() { _sinks.analytics.AddUserProperty(_names.totalWatched, 1); }

  AdAnalyticsSinks& _sinks;
  const Names _names;
};

class BannerAdAnalytics final : public BaseAdAnalytics {
 public:
  explicit BannerAdAnalytics(AdAnalyticsSinks& sinks)
      : BaseAdAnalytics(
            sinks, {"total banner ads", "revenue ads banner", "banner ad load failed", "Banner ad display failed"}) {}

  void SendShowEvent(const AdUnitContext& context);
  void SendHiddenEvent(const AdUnitContext& context);
};

// What only an ad from a pool can tell.
struct PooledAd {
  std::string adUnitId;
  double adAge = 0;  // seconds since it was loaded
  int retriesCount = 0;
  double revenue = 0;  // in US dollars, as estimated
  bool isInterstitial = false;
};

// Reports ads that fill the screen, from their start to their end.
class ScreenAdAnalytics : public BaseAdAnalytics {
 public:
  void SendDisplayFailedAnalyticsData(const SdkError& error);
  // The id is that of the show.
  void SendShowEvent(const AdUnitContext& context, const std::string& id, const PooledAd* pooledAd = nullptr,
                     int totalReadyAds = 0);
  void SendHiddenEvent(const AdUnitContext* context, const std::string& id, double duration,
                       const std::string& adReviewCreativeId, const PooledAd* pooledAd = nullptr);

 protected:
  ScreenAdAnalytics(AdUnitType type, const Names& names, AdAnalyticsSinks& sinks, IAdInfoService& adInfoService,
                    IUserAdPersistentData& watchedAds, IMarketingAnalyticsSettings& marketingSettings, IAdPools& pools)
      : BaseAdAnalytics(sinks, names),
        _type(type),
        _adInfoService(adInfoService),
        _watchedAds(watchedAds),
        _marketingSettings(marketingSettings),
        _pools(pools) {}

 private:
  bool IsRewarded() const { return _type == AdUnitType::Rewarded; }
  void AddAdInfo(AnalyticsParameters& parameters, const PooledAd* pooledAd) const;
  void AddPooledAd(AnalyticsParameters& parameters, const PooledAd& ad, int readyAds) const;
  void Send(const char* what, const AnalyticsParameters& parameters);
  void SendMarketingCounter();

  const AdUnitType _type;
  IAdInfoService& _adInfoService;
  IUserAdPersistentData& _watchedAds;
  IMarketingAnalyticsSettings& _marketingSettings;
  IAdPools& _pools;
};

class InterstitialAdAnalytics final : public ScreenAdAnalytics {
 public:
  InterstitialAdAnalytics(AdAnalyticsSinks& sinks, IAdInfoService& adInfoService, IUserAdPersistentData& watchedAds,
                          IMarketingAnalyticsSettings& marketingSettings, IAdPools& pools)
      : ScreenAdAnalytics(AdUnitType::Interstitial,
                          {"total interstitial ads", "revenue ads interstitial", "Interstitial ad load failed",
                           "Interstitial ad display failed"},
                          sinks, adInfoService, watchedAds, marketingSettings, pools) {}
};

class RewardedAdAnalytics final : public ScreenAdAnalytics {
 public:
  RewardedAdAnalytics(AdAnalyticsSinks& sinks, IAdInfoService& adInfoService, IUserAdPersistentData& watchedAds,
                      IMarketingAnalyticsSettings& marketingSettings, IAdPools& pools)
      : ScreenAdAnalytics(
            AdUnitType::Rewarded,
            {"total rewarded ads", "revenue ads rewarded", "Rewarded ad load failed", "Rewarded ad display failed"},
            sinks, adInfoService, watchedAds, marketingSettings, pools) {}
};

}  // namespace game
