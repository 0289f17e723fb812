#pragma once

#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

namespace game {

// Knows how many levels the player has won in a row.
class ITournamentStreakProvider {
 public:
  virtual ~ITournamentStreakProvider() = default;
  virtual int CurrentStreak() const = 0;
};

// What the tournament keeps of the player between two starts of the game.
class ITournamentCacheProvider {
 public:
  virtual ~ITournamentCacheProvider() = default;
  // The player has saved a streak by reviving a level.
  virtual void IncreaseStreakUsedCount() = 0;
};

// The worth of wins for a streak, range by range.
struct TournamentStreaks {
  std::vector<StreakData> streaks;
  std::optional<int> newStreakIndex;      // the range that the new streak enters, if it enters one
  std::optional<int> currentStreakIndex;  // the range that holds the new streak
};

class ITournamentReviewDataFactory {
 public:
  virtual ~ITournamentReviewDataFactory() = default;
  virtual TournamentStreaks GetStreaks(int oldStreak, int newStreak) const = 0;
};

}  // namespace game
