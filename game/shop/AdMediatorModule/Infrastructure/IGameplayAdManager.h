#pragma once

#include <fmt/format.h>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdPlacementTrigger.h"

namespace game {

// How a rewarded ad ended. A failed one could not be shown, or was closed before its reward.
struct RewardAdResult {
  static RewardAdResult Failed() { return {false, true, 0}; }
  static RewardAdResult SuccessFromReward(bool hasReward, int rewardAmount) { return {hasReward, false, rewardAmount}; }
  std::string ToString() const {
    return fmt::format("RewardAdResult: [HasReward: {}, IsFailed: {}, RewardAmount: {}]", hasReward, isFailed,
                       rewardAmount);
  }

  bool hasReward = false;
  bool isFailed = false;
  int rewardAmount = 0;
};

// The one way of the game to its ads. A placement is the name under which analytics knows a request.
class IGameplayAdManager {
 public:
  virtual ~IGameplayAdManager() = default;
  virtual bool IsAdBannerShown() const = 0;
  // Whether an ad was shown.
  virtual Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger trigger, CancellationToken token) = 0;
  virtual bool TryShowBannerAd() = 0;
  // Tells the player when there is no connection.
  virtual Task<RewardAdResult> RequestRewardWithErrorPopupAsync(std::string placement, CancellationToken token) = 0;
  // A requested ad runs to its end, whatever becomes of the token.
  Task<RewardAdResult> RequestRewardAsync(std::string placement, CancellationToken token) {
    return RequestRewardAsync(std::move(placement), 1, std::move(token));
  }
  virtual Task<RewardAdResult> RequestRewardAsync(std::string placement, int rewardAmount, CancellationToken token) = 0;
  virtual void SendRewardAdNotAvailableEvent(const std::string& placement) = 0;
  virtual void HideBannerAd() = 0;
};

}  // namespace game
