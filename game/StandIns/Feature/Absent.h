#pragma once

#include "content/GameplaySettings.pb.h"
#include "engine/platform/StandIn.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/outside/DebugPanel/Infrastructure/IDebugCheatNotifier.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdInfoService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// Features that are not there: nothing happens where they are asked for.
namespace game::stand_ins {

struct AdBreak final : IAdBreakOfferService, IOfferDataService {
  const std::string& OfferName() const override { return name; }
  ReactiveProperty<OfferState>& State() override { return state; }
  void Initialize(std::shared_ptr<OfferModel>) override {}
  std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem&) override { return nullptr; }
  void SaveOfferModel(const OfferModel&) override {}
  void UpdateConditionsWithMoveResult(std::shared_ptr<LevelModel>) override {}
  Task<> TriggerAdBreak(CancellationToken) override { return CompletedTask(); }
  void StartGameplayTimer(std::shared_ptr<LevelModel>) override {}
  void StopGameplayTimer() override {}
  const std::string name = OfferNames::AdBreakOffer;
  ReactiveProperty<OfferState> state;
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
  bool IsAdBannerShown() const override { return false; }
  bool TryShowBannerAd() override { return false; }
  void HideBannerAd() override {}
  bool IsReady() const override { return Scripted("IsReady", true); }
  bool IsLoaded() const override { return IsReady(); }
  bool IsEnabled() const override { return true; }
  DateTime LastShowTime() const override { return {}; }
  void ToggleAd(bool) override {}
  Task<bool> TryShowAdAsync(std::shared_ptr<RewardedAdContext>) override { return CompletedTask(true); }
};

// No banner was ever asked for, and an interstitial never waits.
struct AdSources final : IAdInfoService, IAdTriggerHandlerRegistry, IAdTriggerHandler {
  AdInfo Get(AdUnitType) const override { return {}; }
  std::optional<AdInfo> Get(AdUnitType, const std::string&) const override { return std::nullopt; }
  void Set(AdUnitType, const SdkAd&) override {}
  void Set(AdUnitType, const std::string&, const SdkAd&) override {}
  void Reset(AdUnitType) override {}
  void Reset(AdUnitType, const std::string&) override {}
  IAdTriggerHandler& Get(AdPlacementTrigger) const override { return const_cast<AdSources&>(*this); }
  IAdTriggerHandler& Get(const std::string&) const override { return const_cast<AdSources&>(*this); }
  const std::string& Placement() const override { return placement; }
  bool CanShowInterstitialAd() const override { return false; }
  bool CanShowByCondition() const override { return false; }
  bool HasStartupCooldownElapsed(float&) const override { return true; }
  bool HasInterstitialCooldownElapsed(float&) const override { return true; }
  bool HasRewardAdCooldownElapsed(float&) const override { return true; }
  Task<bool> TryShowAdAsync(AnalyticsParameters, CancellationToken) override { return CompletedTask(false); }
  const std::string placement;
};

struct CheatNotifier final : IDebugCheatNotifier {
  void NotifyCheat(const std::string& cheatName) override { OnPropertyChanged.Raise(cheatName); }
};

}  // namespace game::stand_ins
