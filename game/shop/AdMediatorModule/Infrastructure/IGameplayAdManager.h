#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdPlacementTrigger.h"

namespace game {

// How a rewarded ad ended. A failed one could not be shown.
struct RewardAdResult {
  bool hasReward = false;
  bool isFailed = false;
  int rewardAmount = 0;
};

// The one way of the game to its ads. A placement is the name under which analytics knows a request.
class IGameplayAdManager {
 public:
  virtual ~IGameplayAdManager() = default;
  // Whether an ad was shown.
  virtual Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger trigger, CancellationToken token) = 0;
  virtual Task<RewardAdResult> RequestRewardAsync(std::string placement, int rewardAmount, CancellationToken token) = 0;
  // Tells the player when there is no connection.
  virtual Task<RewardAdResult> RequestRewardWithErrorPopupAsync(std::string placement, CancellationToken token) = 0;
  virtual void SendRewardAdNotAvailableEvent(const std::string& placement) = 0;
};

class IRewardedAdFacade {
 public:
  virtual ~IRewardedAdFacade() = default;
  Event<> AdLoaded;
  // An ad is loaded and rewarded ads are enabled.
  virtual bool IsReady() const = 0;
  virtual bool IsEnabled() const = 0;
};

}  // namespace game
