#pragma once

#include "engine/core/Task.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

// The three formats of ads as those see them who place ads. Nothing fails here: what could not be shown was not shown.
namespace game {

class IAdUnit {
 public:
  virtual ~IAdUnit() = default;
  Event<const SdkAd&> OnImpressionRevenue;
  Event<> OnGoingToShow;
  Event<> OnCompleted;

  // When an ad of this format was last over, also in an earlier run; long ago where none ever was.
  virtual DateTime LastShowTime() const = 0;
  virtual bool IsReady() const = 0;
};

class IBannerAd : public IAdUnit {
 public:
  virtual bool IsShown() const = 0;
  virtual bool Show(std::shared_ptr<AdUnitContext> context) = 0;
  virtual void Hide() = 0;
};

class IInterstitialAd : public IAdUnit {
 public:
  // Ends when the ad is over, with whether it was shown.
  virtual Task<bool> ShowAsync(std::shared_ptr<InterstitialAdContext> context) = 0;
};

class IRewardedAd : public IAdUnit {
 public:
  Event<> OnAdLoaded;
  Event<bool> OnCompletedWithResult;
  Event<> Hidden;

  // Ends when the ad is over, with whether its reward was earned.
  virtual Task<bool> ShowAsync(std::shared_ptr<RewardedAdContext> context) = 0;
};

}  // namespace game
