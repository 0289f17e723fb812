#pragma once

#include "content/AdsSettings.pb.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"

namespace game {

// One moment at which an interstitial may show.
struct AdTrigger {
  enum class Rule {
    Paced,   // whenever the last ad is long enough ago
    Gated,   // and the setting is on: it names the first journey level
    Chapter  // and the setting is 1, or more and a level has just been won
  };

  AdPlacementTrigger trigger;
  std::string placement;
  Rule rule = Rule::Paced;
  int (*setting)(const content::AdsSettings& settings) = nullptr;
};

struct AdTriggerServices {
  const AdsSettings& settings;
  ILevelProgressManager& levelProgressManager;
  IInterstitialAdFacade& interstitialAds;
  IServerDateTimeProvider& clock;
  IRewardedAdFacade& rewardedAds;
  INoAdsOfferService& noAdsOffer;
  INoAdsTemporaryOfferService& noAdsTemporaryOffer;
  IGlobalStateManager& globalStateManager;
};

class AdTriggerHandler final : public Object, public IAdTriggerHandler {
 public:
  AdTriggerHandler(const AdTrigger& trigger, AdTriggerServices& services) : _trigger(trigger), _services(services) {}

  const std::string& Placement() const override { return _trigger.placement; }
  bool CanShowInterstitialAd() const override {
    return _services.interstitialAds.IsAdEnabled() && CanShowByCondition();
  }
  bool CanShowByCondition() const override;
  bool HasStartupCooldownElapsed(float& cooldown) const override;
  bool HasInterstitialCooldownElapsed(float& cooldown) const override;
  bool HasRewardAdCooldownElapsed(float& cooldown) const override;
  Task<bool> TryShowAdAsync(AnalyticsParameters customParameters, CancellationToken token) override;

 private:
  bool IsPaced() const;
  bool IsLevelReached(int level) const;
  bool HasElapsed(DateTime lastShowTime, int timeout, float& cooldown) const;

  const AdTrigger& _trigger;
  AdTriggerServices& _services;
};

class AdTriggerHandlerRegistry final : public IAdTriggerHandlerRegistry {
 public:
  explicit AdTriggerHandlerRegistry(AdTriggerServices& services);

  IAdTriggerHandler& Get(AdPlacementTrigger trigger) const override;
  IAdTriggerHandler& Get(const std::string& placement) const override;

 private:
  std::map<AdPlacementTrigger, std::shared_ptr<AdTriggerHandler>> _handlers;
};

}  // namespace game
