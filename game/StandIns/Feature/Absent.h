#pragma once

#include "content/GameplaySettings.pb.h"
#include "engine/platform/StandIn.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdInfoService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

// Features that are not there: nothing happens where they are asked for.
namespace game::stand_ins {

struct AdBreak final : IAdBreakOfferService {
  bool IsReady() const override { return false; }
  void UpdateConditionsWithMoveResult(std::shared_ptr<LevelModel>) override {}
  Task<> TriggerAdBreak(CancellationToken) override { return CompletedTask(); }
  void StartGameplayTimer(std::shared_ptr<LevelModel>) override {}
  void StopGameplayTimer() override {}
};

// Answers like a willing player: who offers an ad gives its reward. A script can have "Ads.ShowRewarded" answer false,
// and "Ads.ShowInterstitial" or "Ads.ShowBetweenActs" (of a level with a picture) true: then one was shown there.
struct Ads final : engine::StandIn, IGameplayAdManager, IRewardedAdFacade {
  Ads() : StandIn("Ads") {}
  Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger trigger, CancellationToken) override {
    const bool isBetweenActs = trigger == AdPlacementTrigger::PictureLevelComplete;
    return Answer(isBetweenActs ? "ShowBetweenActs" : "ShowInterstitial", false);
  }
  Task<RewardAdResult> RequestRewardAsync(std::string placement, int rewardAmount, CancellationToken) override {
    const bool isWatched = co_await Answer("ShowRewarded", true, "placement", placement);
    co_return RewardAdResult{isWatched, !isWatched, isWatched ? rewardAmount : 0};
  }
  Task<RewardAdResult> RequestRewardWithErrorPopupAsync(std::string placement, CancellationToken token) override {
    return RequestRewardAsync(std::move(placement), 1, std::move(token));
  }
  void SendRewardAdNotAvailableEvent(const std::string&) override {}
  bool IsReady() const override { return Scripted("IsReady", true); }
  bool IsEnabled() const override { return true; }
};

// No banner was ever asked for, and an interstitial never waits.
struct AdSources final : IAdInfoService, IAdTriggerHandlerRegistry, IAdTriggerHandler {
  AdInfo Get(AdUnitType) const override { return {}; }
  IAdTriggerHandler& Get(AdPlacementTrigger) const override { return const_cast<AdSources&>(*this); }
  bool CanShowInterstitialAd() const override { return false; }
};

struct CheatNotifier final : IDebugCheatNotifier {
  void NotifyCheat(const std::string& cheatName) override { OnPropertyChanged.Raise(cheatName); }
};

}  // namespace game::stand_ins
