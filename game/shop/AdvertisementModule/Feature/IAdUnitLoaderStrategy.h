#pragma once

#include "engine/core/Task.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdLayerSettings.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

namespace game {

// Keeps ads of one type ready and shows them. There are several for each type: the configuration chooses one, and the
// others never start.
class IAdUnitLoaderStrategy {
 public:
  virtual ~IAdUnitLoaderStrategy() = default;
  Event<> OnAdLoaded;
  Event<> OnGoingToShow;
  Event<> Hidden;

  virtual AdUnitType AdType() const = 0;
  virtual AdUnitLoadStrategy LoadStrategy() const = 0;
  virtual void Initialize() = 0;
  virtual bool IsReady() const = 0;
  // Ends when the ad is over, with whether it was shown and, for a rewarded one, its reward earned.
  virtual Task<bool> ShowAsync(std::shared_ptr<AdUnitContext> context) = 0;
};

}  // namespace game
