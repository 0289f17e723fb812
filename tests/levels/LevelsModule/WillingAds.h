#pragma once

#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/AdvertisementModule/Infrastructure/IAdInfoService.h"
#include "tests/App/AbsentAds.h"

namespace game {

// Gives rewards in a later frame, and shows nothing else.
struct WillingAds final : AbsentAds, IRewardedAdFacade {
  Task<RewardAdResult> RequestRewardAsync(std::string, int rewardAmount, CancellationToken) override {
    co_await engine::NextFrame();
    co_return isWatched ? RewardAdResult::SuccessFromReward(true, rewardAmount) : RewardAdResult::Failed();
  }
  bool IsReady() const override { return true; }
  bool IsLoaded() const override { return true; }
  bool IsEnabled() const override { return true; }
  DateTime LastShowTime() const override { return {}; }
  void ToggleAd(bool) override {}
  Task<bool> TryShowAdAsync(std::shared_ptr<RewardedAdContext>) override { return CompletedTask(isWatched); }

  bool isWatched = true;
};

// No ad was ever there, and none may come.
struct NoAdSources final : IAdInfoService, IAdTriggerHandlerRegistry, IAdTriggerHandler {
  AdInfo Get(AdUnitType) const override { return {}; }
  std::optional<AdInfo> Get(AdUnitType, const std::string&) const override { return std::nullopt; }
  void Set(AdUnitType, const SdkAd&) override {}
  void Set(AdUnitType, const std::string&, const SdkAd&) override {}
  void Reset(AdUnitType) override {}
  void Reset(AdUnitType, const std::string&) override {}
  IAdTriggerHandler& Get(AdPlacementTrigger) const override { return const_cast<NoAdSources&>(*this); }
  IAdTriggerHandler& Get(const std::string&) const override { return const_cast<NoAdSources&>(*this); }
  const std::string& Placement() const override { return placement; }
  bool CanShowInterstitialAd() const override { return false; }
  bool CanShowByCondition() const override { return false; }
  bool HasStartupCooldownElapsed(float&) const override { return true; }
  bool HasInterstitialCooldownElapsed(float&) const override { return true; }
  bool HasRewardAdCooldownElapsed(float&) const override { return true; }
  Task<bool> TryShowAdAsync(AnalyticsParameters, CancellationToken) override { return CompletedTask(false); }
  const std::string placement;
};

struct NoAdBreaks final : IAdBreakOfferService {
  const std::string& OfferName() const override { return name; }
  ReactiveProperty<OfferState>& State() override { return state; }
  void Initialize(std::shared_ptr<OfferModel>) override {}
  void StartGameplayTimer(std::shared_ptr<LevelModel>) override {}
  void StopGameplayTimer() override {}
  Task<> TriggerAdBreak(CancellationToken) override { return CompletedTask(); }
  void UpdateConditionsWithMoveResult(std::shared_ptr<LevelModel>) override {}
  const std::string name;
  ReactiveProperty<OfferState> state;
};

}  // namespace game
