#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Where a free gift was given.
enum class GiftPlacement {
  Unknown = 0,
  AfterLevel = 1,
  Lobby = 2,
  Shop = 3,
  DailyGoals = 4,
  StoryEvent = 5,
  HolidayStoryEvent = 6,
  Tutorial = 7
};

struct GiftRewardPlacementExtensions {
  static std::string ToAnalyticsValue(GiftPlacement placement);
};

class IGiftActivityAnalytics {
 public:
  virtual ~IGiftActivityAnalytics() = default;
  // Reports a gift that the player received, with the level being played. Extra parameters replace those of their name.
  virtual void SendGiftClaimedEvent(GiftPlacement placement, const AnalyticsParameters& extraParameters = {}) = 0;
};

}  // namespace game
