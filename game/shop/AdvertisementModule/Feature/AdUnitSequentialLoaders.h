#pragma once

#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/shop/AdvertisementModule/Feature/AdScreen.h"
#include "game/shop/AdvertisementModule/Feature/AdUnitLoaders.h"
#include "game/shop/AdvertisementModule/Feature/IAdUnitLoaderStrategy.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdEventSystems.h"

namespace game {

// Holds one ad ready: loads the next when one is over, and some time after one that did not show.
class AdUnitSequentialLoader : public Object, public IAdUnitLoaderStrategy {
 public:
  AdUnitType AdType() const override { return _type; }
  AdUnitLoadStrategy LoadStrategy() const override { return AdUnitLoadStrategy::Sequential; }
  void Initialize() override;
  bool IsReady() const override { return !_loader.ReadyAdUnit().empty(); }
  Task<bool> ShowAsync(std::shared_ptr<AdUnitContext> context) override;

 protected:
  AdUnitSequentialLoader(AdUnitType type, engine::IAdMediation& mediation, AdScreen& screen,
                         IServerDateTimeProvider& clock, AdsSequenceEventSystem& events, WaterfallAdLoader& loader,
                         ScreenAdAnalytics& analytics)
      : _type(type),
        _mediation(mediation),
        _screen(screen),
        _clock(clock),
        _events(events),
        _loader(loader),
        _analytics(analytics) {}

 private:
  // An ad on the screen, or on its way there.
  struct Show {
    std::shared_ptr<AdUnitContext> context;
    std::string id;
    DateTime startTime;
    bool isRewardReceived = false;
    engine::CompletionSource<bool> result = {};
  };

  bool IsRewarded() const { return _type == AdUnitType::Rewarded; }
  void Load() { _loader.LoadAdAsync().Forget(); }
  Task<> ShowNothing(std::string placement);
  void OnHidden(const std::string& adUnitId);
  void OnDisplayFailed(const std::string& adUnitId, const SdkError& error);
  Task<> LoadLater(int seconds);

  const AdUnitType _type;
  engine::IAdMediation& _mediation;
  AdScreen& _screen;
  IServerDateTimeProvider& _clock;
  AdsSequenceEventSystem& _events;
  WaterfallAdLoader& _loader;
  ScreenAdAnalytics& _analytics;

  std::optional<Show> _show;
  int _retryAttempt = 0;                            // failed shows since the last ad was loaded
  std::optional<SdkError> _loadError;               // why there is no ad
  std::map<std::string, std::string> _creativeIds;  // by ad unit
  std::vector<Subscription> _subscriptions;
};

class InterstitialAdUnitSequentialLoader final : public AdUnitSequentialLoader {
 public:
  InterstitialAdUnitSequentialLoader(engine::IAdMediation& mediation, AdScreen& screen, IServerDateTimeProvider& clock,
                                     AdsSequenceEventSystem& events, InterstitialAdLoader& loader,
                                     InterstitialAdAnalytics& analytics)
      : AdUnitSequentialLoader(AdUnitType::Interstitial, mediation, screen, clock, events, loader, analytics) {}
};

class RewardedAdUnitSequentialLoader final : public AdUnitSequentialLoader {
 public:
  RewardedAdUnitSequentialLoader(engine::IAdMediation& mediation, AdScreen& screen, IServerDateTimeProvider& clock,
                                 AdsSequenceEventSystem& events, RewardedAdLoader& loader,
                                 RewardedAdAnalytics& analytics)
      : AdUnitSequentialLoader(AdUnitType::Rewarded, mediation, screen, clock, events, loader, analytics) {}
};

}  // namespace game
