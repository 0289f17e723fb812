#pragma once

#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// A game without ads. Tests let it fail in the ways they are about.
struct AbsentAds : IGameplayAdManager {
  bool IsAdBannerShown() const override { return false; }
  Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger, CancellationToken) override { return CompletedTask(false); }
  bool TryShowBannerAd() override { return false; }
  Task<RewardAdResult> RequestRewardWithErrorPopupAsync(std::string placement, CancellationToken token) override {
    return RequestRewardAsync(std::move(placement), 1, std::move(token));
  }
  Task<RewardAdResult> RequestRewardAsync(std::string, int, CancellationToken) override {
    return CompletedTask(RewardAdResult::Failed());
  }
  void SendRewardAdNotAvailableEvent(const std::string&) override {}
  void HideBannerAd() override {}
};

}  // namespace game
