#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

// Tells product analytics to which segment the player belongs, and when that changes.
class SegmentAnalytics {
 public:
  explicit SegmentAnalytics(IAnalytics& analytics) : _analytics(analytics) {}
  void SendSegmentChangedEvent(const std::string& previousSegment, const std::string& newSegment);

 private:
  IAnalytics& _analytics;
};

}  // namespace game
