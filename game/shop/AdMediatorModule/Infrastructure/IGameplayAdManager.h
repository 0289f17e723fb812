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
  virtual engine::Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger trigger,
                                                        engine::CancellationToken token) = 0;
  virtual engine::Task<RewardAdResult> RequestRewardAsync(std::string placement, int rewardAmount,
                                                          engine::CancellationToken token) = 0;
  // Tells the player when there is no connection.
  virtual engine::Task<RewardAdResult> RequestRewardWithErrorPopupAsync(std::string placement,
                                                                        engine::CancellationToken token) = 0;
  virtual void SendRewardAdNotAvailableEvent(const std::string& placement) = 0;
};

class IRewardedAdFacade {
 public:
  virtual ~IRewardedAdFacade() = default;
  engine::Event<> AdLoaded;
  // An ad is loaded and rewarded ads are enabled.
  virtual bool IsReady() const = 0;
  virtual bool IsEnabled() const = 0;
};

}  // namespace game
