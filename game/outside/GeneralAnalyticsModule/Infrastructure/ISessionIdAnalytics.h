#pragma once

namespace game {

// Counts the player's sessions for product analytics.
class ISessionIdAnalytics {
 public:
  virtual ~ISessionIdAnalytics() = default;
  // Product analytics can be used from now on.
  virtual void OnAmplitudeInitialized() = 0;
};

}  // namespace game
