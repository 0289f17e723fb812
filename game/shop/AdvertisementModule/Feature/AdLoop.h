#pragma once

#include "game/shop/AdvertisementModule/Feature/AdPoolParams.h"
#include "game/shop/AdvertisementModule/Feature/AdScreen.h"
#include "game/shop/AdvertisementModule/Feature/AdUnitLoaders.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdEventSystems.h"

namespace game {

// Where an ad unit of a pool is.
enum class AdState {
  NotInitialized = 0,
  ReadyToLoad = 1,
  DelayedToLoad = 2,
  Loading = 3,
  Ready = 4,
  Playing = 5,
  Error = 6
};

// An ad that could not be shown.
struct ShowAdException final : std::runtime_error {
  ShowAdException(std::optional<CustomErrorAdInfo> errorAdInfo, std::string adGuid)
      : std::runtime_error(errorAdInfo ? errorAdInfo->ToString() : "Uknown"),
        errorAdInfo(std::move(errorAdInfo)),
        adGuid(std::move(adGuid)) {}

  const std::optional<CustomErrorAdInfo> errorAdInfo;
  const std::string adGuid;
};

// What the ad units of all pools need.
struct AdLoopServices {
  engine::IAdMediation& mediation;
  AdScreen& screen;
  AmazonSDKManager& bids;
  AdRequester& requester;
  AdsPoolEventSystem& events;
  ICrashlyticsManager& crashlyticsManager;
  InterstitialAdAnalytics& interstitialAnalytics;
  RewardedAdAnalytics& rewardedAnalytics;
};

// Keeps one ad of its ad unit loaded: waits for its turn, tries again after a failure, looks now and then whether the
// ad is still there, shows it when the pool picks it, and loads the next one.
class AdLoop final : public Object {
 public:
  AdLoop(AdUnitType type, AdLoadParams loadParams, AdLoopServices& services, CancellationToken poolToken);

  // The loop may load when the task ends.
  std::function<Task<>(CancellationToken)> RequestPermissionForLoad;
  Event<AdState> StateUpdated;

  void RunLoadLoop();
  // Ends when the ad is over, with whether it was shown or, if it is asked for a reward, that was earned. Fails with a
  // ShowAdException where the ad did not appear.
  Task<bool> WatchAdAsync(std::shared_ptr<AdUnitContext> context, AdUnitType usedAs, int totalReadyAds);
  void Dispose();

  bool IsAdReady() const { return _state == AdState::Ready && IsLoaded(); }
  double EstimatedRevenue() const { return _estimatedRevenue; }
  std::string ToString() const;

 private:
  // An ad on the screen, or on its way there.
  struct Show {
    std::shared_ptr<AdUnitContext> context;
    AdUnitType usedAs;
    std::string id;
    PooledAd ad;
    engine::UtcTime startTime;
    bool isRewarded = false;
    engine::CompletionSource<bool> result = {};
  };

  bool IsLoaded() const { return _services.mediation.IsReady(ToFormat(_type), _loadParams.adUnitId); }
  Task<> Run(CancellationToken token);
  Task<> KeepLoaded(CancellationToken token);
  // Ends with a loaded ad.
  Task<> Load(CancellationToken token);
  Task<bool> TryToLoad(CancellationToken token);
  void StartRun();
  void StartAgainAfter(const std::exception& cause, bool isReported);
  void OnHidden();
  void OnDisplayFailed(const SdkError& error);
  void SetState(AdState state);
  double AdAge() const;
  ScreenAdAnalytics& AnalyticsOf(AdUnitType usedAs) const;

  const AdUnitType _type;
  const AdLoadParams _loadParams;
  AdLoopServices& _services;
  const CancellationToken _poolToken;

  std::optional<engine::LinkedTokenSource> _run;
  AdState _state = AdState::NotInitialized;
  double _estimatedRevenue = 0;
  std::optional<engine::UtcTime> _loadedTime;
  int _retriesCount = 0;
  std::string _adReviewCreativeId;
  std::optional<Show> _show;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
