/*
 * Reports the do not sell popup and the state of the choice to analytics.
 */
#pragma once

#include <string>

namespace game {

class IDoNotSellAnalytics {
 public:
  virtual ~IDoNotSellAnalytics() = default;
  virtual void SendDoNotSellPopupShownEvent(const std::string& reason, bool doNotSellState) = 0;
  // The new state comes first; swapped arguments would still compile.
  virtual void SendDoNotSellChangedEvent(bool stateAfter, bool stateBefore) = 0;
  virtual void TrackDoNotSellState(bool isOn) = 0;
};

}  // namespace game
