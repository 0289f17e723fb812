#pragma once

#include "game/shop/AdvertisementModule/Feature/AdFormats.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdLayerSettings.h"

namespace game {

// Keeps the ad network from loading failed ads again by itself where the game does that: wherever it has a choice of ad
// units.
class AutoRetriesDisableService final {
 public:
  AutoRetriesDisableService(engine::IAdMediation& mediation,
                            engine::Id<AdUnitType::Interstitial, IAdIdentifiers> interstitials,
                            engine::Id<AdUnitType::Rewarded, IAdIdentifiers> rewarded,
                            IAdLoadStrategySettings& strategySettings)
      : _mediation(mediation),
        _interstitials(interstitials),
        _rewarded(rewarded),
        _strategySettings(strategySettings) {}

  // For one type of ads, once the network has started.
  void DisableAutoRetriesIfNeeded(AdUnitType type);
  // For all, before it starts.
  void DisableB2BIfNeeded();

 private:
  // The ad units of the type; none where the network's own retries are welcome.
  std::vector<std::string> ManagedAdUnits(AdUnitType type) const;

  engine::IAdMediation& _mediation;
  IAdIdentifiers& _interstitials;
  IAdIdentifiers& _rewarded;
  IAdLoadStrategySettings& _strategySettings;
};

}  // namespace game
