#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// Tells how far the player is in the journey.
class IJourneyAnalytics {
 public:
  virtual ~IJourneyAnalytics() = default;
  virtual void TrackLevelStarted(LevelType levelType) = 0;
  virtual void TrackStarLevelCompletion() = 0;
  // After every completed journey level, star and known ones included.
  virtual void TrackLevelCompletion() = 0;
};

}  // namespace game
