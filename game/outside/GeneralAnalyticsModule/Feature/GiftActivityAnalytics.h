#pragma once

#include "engine/core/Container.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Infrastructure/IGiftActivityAnalytics.h"

namespace game {

class GiftActivityAnalytics final : public IGiftActivityAnalytics {
 public:
  GiftActivityAnalytics(IAnalytics& analytics, engine::Optional<IActiveLevelAnalytics> activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  void SendGiftClaimedEvent(GiftPlacement placement, const AnalyticsParameters& extraParameters) override {
    AnalyticsParameters parameters = extraParameters;
    parameters.emplace("placement", GiftRewardPlacementExtensions::ToAnalyticsValue(placement));
    if (_activeLevelAnalytics) _activeLevelAnalytics->AddActiveLevelParameters(parameters);
    _analytics.SendEvent("gift claimed", parameters);
  }

 private:
  IAnalytics& _analytics;
  const engine::Optional<IActiveLevelAnalytics> _activeLevelAnalytics;
};

}  // namespace game
