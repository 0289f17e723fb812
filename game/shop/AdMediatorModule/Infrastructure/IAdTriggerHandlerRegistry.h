#pragma once

#include "engine/core/Task.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdPlacementTrigger.h"

namespace game {

// Knows when an interstitial may show at one moment of the game, and shows it.
class IAdTriggerHandler {
 public:
  virtual ~IAdTriggerHandler() = default;
  // The moment's name in analytics.
  virtual const std::string& Placement() const = 0;
  virtual bool CanShowInterstitialAd() const = 0;
  // The same, even while interstitials are switched off.
  virtual bool CanShowByCondition() const = 0;
  // These also tell how many seconds are left to wait.
  virtual bool HasStartupCooldownElapsed(float& cooldown) const = 0;
  virtual bool HasInterstitialCooldownElapsed(float& cooldown) const = 0;
  virtual bool HasRewardAdCooldownElapsed(float& cooldown) const = 0;
  // Offers the player a game without ads where that is due, and ends with whether an ad was shown.
  virtual Task<bool> TryShowAdAsync(AnalyticsParameters customParameters, CancellationToken token) = 0;
};

class IAdTriggerHandlerRegistry {
 public:
  virtual ~IAdTriggerHandlerRegistry() = default;
  // A trigger or placement without a handler is refused.
  virtual IAdTriggerHandler& Get(AdPlacementTrigger trigger) const = 0;
  virtual IAdTriggerHandler& Get(const std::string& placement) const = 0;
};

}  // namespace game
