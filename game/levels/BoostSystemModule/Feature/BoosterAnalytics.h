#pragma once

#include "game/levels/BoostSystemModule/Infrastructure/IBoosterAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

class BoosterAnalytics final : public IBoosterAnalytics {
 public:
  BoosterAnalytics(IAnalytics& analytics, IActiveLevelAnalytics& activeLevelAnalytics)
      : _analytics(analytics), _activeLevelAnalytics(activeLevelAnalytics) {}

  void SendBoosterReceivedEvent(const std::string& boosterId, int amount, const std::string& placement) override;
  void SendBoosterReceivedEvent(const std::map<std::string, int>& reward, const std::string& placement) override;
  void SendBoosterUsedEvent(const std::string& boosterId, const std::string& placement) override;

 private:
  // A booster that analytics doesn't know is refused.
  AnalyticsParameters Parameters(const std::string& boosterId, const std::string& placement);

  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
};

}  // namespace game
