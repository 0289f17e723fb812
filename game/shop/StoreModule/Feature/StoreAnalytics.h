#pragma once

#include "engine/core/Container.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/shop/StoreModule/Infrastructure/PurchasePlacement.h"

namespace game {

class StoreAnalytics {
 public:
  StoreAnalytics(IAnalytics& analytics, engine::Optional<IActiveLevelAnalytics> activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  void SendStoreOpened(PurchasePlacement placement) {
    AnalyticsParameters parameters = {{"placement", PurchasePlacementExtensions::ToAnalyticsValue(placement)}};
    if (_activeLevelAnalytics) _activeLevelAnalytics->AddActiveLevelParameters(parameters);
    _analytics.SendEvent("store open", parameters);
  }

 private:
  IAnalytics& _analytics;
  const engine::Optional<IActiveLevelAnalytics> _activeLevelAnalytics;
};

}  // namespace game
