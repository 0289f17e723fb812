/*
 * Translates what happens to the do not sell choice into two events and one user property of the
 * product analytics. The events record moments, while the property holds the present state.
 */
#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/ConsentControl/Infrastructure/IDoNotSellAnalytics.h"

namespace game {

class DoNotSellAnalytics final : public IDoNotSellAnalytics {
 public:
  explicit DoNotSellAnalytics(IAnalytics& analytics) : _analytics(analytics) {}

  void SendDoNotSellPopupShownEvent(const std::string& reason, bool doNotSellState) override {
    _analytics.SendEvent("do not sell poup shown", {{"reason", reason}, {"toggle state", doNotSellState}});
  }
  void SendDoNotSellChangedEvent(bool stateAfter, bool stateBefore) override {
    // The names in the parameters tell the two states apart, as the order of the arguments, new
    // before old, is the reverse of the order here.
    _analytics.SendEvent(
        "do not sell status changed",
        {{"toggle state before", stateBefore}, {"toggle state after", stateAfter}, {"sdk flag updated", true}});
  }
  void TrackDoNotSellState(bool isOn) override { _analytics.SetUserProperty("do not sell status", isOn); }

 private:
  IAnalytics& _analytics;
};

}  // namespace game
