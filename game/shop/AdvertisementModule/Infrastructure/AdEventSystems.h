#pragma once

#include "engine/core/Event.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

namespace game {

// What became of the ads that fill the screen, where one ad unit loads after the other.
class AdsSequenceEventSystem {
 public:
  Event<const AdNotStartedInfo&> InterstitialAdNotStarted;
  Event<const CustomErrorAdInfo&> InterstitialNotLoaded;
  Event<const AdNotStartedInfo&> RewardedAdNotStarted;
  Event<const CustomErrorAdInfo&> RewardedNotLoaded;

  void InvokeAdNotStartedEvent(AdUnitType type, const AdNotStartedInfo& info) const {
    (type == AdUnitType::Rewarded ? RewardedAdNotStarted : InterstitialAdNotStarted).Raise(info);
  }
  void InvokeAdNotLoadedEvent(AdUnitType type, const CustomErrorAdInfo& info) const {
    (type == AdUnitType::Rewarded ? RewardedNotLoaded : InterstitialNotLoaded).Raise(info);
  }
};

// The same for pools, whose parts also hear of each other here. An interstitial that serves for a rewarded ad is told
// as one.
class AdsPoolEventSystem final : public AdsSequenceEventSystem {
 public:
  Event<> InterstitialGoingToShow;
  Event<> InterstitialCompleted;
  Event<> RewardedGoingToShow;
  Event<> RewardedCompleted;
  // Whether an ad is ready that could give a reward.
  Event<bool> RewardedAdStateChanged;

  void InvokeAdGoingToShowEvent(AdUnitType type) const {
    (type == AdUnitType::Rewarded ? RewardedGoingToShow : InterstitialGoingToShow).Raise();
  }
  void InvokeAdCompletedEvent(AdUnitType type) const {
    (type == AdUnitType::Rewarded ? RewardedCompleted : InterstitialCompleted).Raise();
  }
};

}  // namespace game
