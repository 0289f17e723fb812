#pragma once

namespace game {

// Keeps the player's time of play up to date in the analytics, second by second.
class IPlaytimeAnalyticsService {
 public:
  virtual ~IPlaytimeAnalyticsService() = default;
  virtual void StartTrackingPlaytime() = 0;
  virtual void StopTrackingPlaytime() = 0;
};

}  // namespace game
