#pragma once

#include "engine/core/Task.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

// The ads of the three formats, each with a switch that is on at every start. "Ready" means loaded and switched on.
namespace game {

class IInterstitialAdFacade {
 public:
  virtual ~IInterstitialAdFacade() = default;
  Event<const SdkAd&> RevenueCollected;

  virtual bool IsAdReady() const = 0;
  virtual bool IsLoaded() const = 0;
  virtual bool IsAdEnabled() const = 0;
  virtual DateTime LastShowTime() const = 0;
  virtual void ToggleAd(bool isEnabled) = 0;
  // Ends when the ad is over, with whether it was shown.
  virtual Task<bool> TryShowAdAsync(std::shared_ptr<InterstitialAdContext> context) = 0;
};

class IRewardedAdFacade {
 public:
  virtual ~IRewardedAdFacade() = default;
  Event<> AdWillShow;
  Event<const SdkAd&> RevenueCollected;
  Event<> AdLoaded;
  // Whether the reward was earned, also after an ad that could not be shown.
  Event<bool> AdCompletedWithResult;
  Event<> Hidden;

  virtual bool IsReady() const = 0;
  virtual bool IsLoaded() const = 0;
  virtual bool IsEnabled() const = 0;
  virtual DateTime LastShowTime() const = 0;
  virtual void ToggleAd(bool isEnabled) = 0;
  // Ends when the ad is over, with whether the reward was earned.
  virtual Task<bool> TryShowAdAsync(std::shared_ptr<RewardedAdContext> context) = 0;
};

class IBannerAdFacade {
 public:
  virtual ~IBannerAdFacade() = default;
  Event<const SdkAd&> RevenueCollected;

  virtual bool IsAdReady() const = 0;
  virtual bool IsAdEnabled() const = 0;
  virtual DateTime LastShowTime() const = 0;
  virtual bool IsShown() const = 0;
  // Off also takes the banner away; on shows it when the next window opens or closes.
  virtual void ToggleAd(bool isEnabled) = 0;
  virtual bool TryShowAd(std::shared_ptr<AdUnitContext> context) = 0;
  virtual void Hide() = 0;
};

}  // namespace game
