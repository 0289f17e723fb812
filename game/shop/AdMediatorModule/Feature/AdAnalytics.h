#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdEventSystems.h"

namespace game {

// Reports why an ad that was asked for did not come.
class AdAnalytics final : public engine::IInitializable, public engine::IDisposable {
 public:
  AdAnalytics(IAnalytics& analytics, IInterstitialAdFacade& interstitialAds, IRewardedAdFacade& rewardedAds,
              AdsSequenceEventSystem& sequenceEvents, AdsPoolEventSystem& poolEvents,
              IAdTriggerHandlerRegistry& triggerHandlers)
      : _analytics(analytics),
        _interstitialAds(interstitialAds),
        _rewardedAds(rewardedAds),
        _sequenceEvents(sequenceEvents),
        _poolEvents(poolEvents),
        _triggerHandlers(triggerHandlers) {}

  void Initialize() override;
  void Dispose() override { _subscriptions.clear(); }
  void SendRewardAdNotStartedEvent(const std::string& placement, const std::string& reason,
                                   const SdkError* error = nullptr);

 private:
  void OnInterstitialAdNotStarted(const AdNotStartedInfo& info);

  IAnalytics& _analytics;
  IInterstitialAdFacade& _interstitialAds;
  IRewardedAdFacade& _rewardedAds;
  AdsSequenceEventSystem& _sequenceEvents;
  AdsPoolEventSystem& _poolEvents;
  IAdTriggerHandlerRegistry& _triggerHandlers;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game
