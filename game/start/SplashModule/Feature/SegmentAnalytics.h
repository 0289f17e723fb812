#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"

namespace game {

class ISegmentAnalytics {
 public:
  virtual ~ISegmentAnalytics() = default;
  virtual void SendSegmentChangedEvent(const std::string& previousSegment, const std::string& newSegment) = 0;
};

// Tells product analytics to which segment the player belongs, and when that changes.
class SegmentAnalytics final : public ISegmentAnalytics {
 public:
  explicit SegmentAnalytics(IAnalytics& analytics) : _analytics(analytics) {}
  void SendSegmentChangedEvent(const std::string& previousSegment, const std::string& newSegment) override;

 private:
  IAnalytics& _analytics;
};

}  // namespace game
