#pragma once

#include "game/shop/AdMediatorModule/Infrastructure/AdPlacementTrigger.h"

namespace game {

// Knows when an interstitial may show at one moment of the game.
class IAdTriggerHandler {
 public:
  virtual ~IAdTriggerHandler() = default;
  virtual bool CanShowInterstitialAd() const = 0;
};

class IAdTriggerHandlerRegistry {
 public:
  virtual ~IAdTriggerHandlerRegistry() = default;
  // A trigger without a handler is refused.
  virtual IAdTriggerHandler& Get(AdPlacementTrigger trigger) const = 0;
};

}  // namespace game
