#pragma once

#include "engine/core/Task.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

namespace game {

// Shows the most valuable of the ads that are held ready in pools.
class IBigAdProvider {
 public:
  virtual ~IBigAdProvider() = default;
  // An interstitial may serve for a rewarded ad.
  virtual bool UseInterAsRewarded() const = 0;
  virtual bool HasRewarded() const = 0;
  virtual bool HasInterstitial() const = 0;
  virtual Task<bool> ShowAdAsync(AdUnitType adUnitType, std::shared_ptr<AdUnitContext> context) = 0;
  // Writes the state of every ad unit to the log.
  virtual void LogAllAdUnits() = 0;
};

}  // namespace game
