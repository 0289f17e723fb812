#pragma once

#include "game/events/Tournament/Infrastructure/TournamentRecords.h"

namespace game {

// Knows how many levels the player has won in a row, and what the next win is worth.
class ITournamentStreakProvider {
 public:
  virtual ~ITournamentStreakProvider() = default;
  virtual int CurrentStreak() const = 0;
  virtual const StreakData& CurrentStreakData() const = 0;
  // Among the ranges of wins in a row; -1 where there are none.
  virtual int CurrentStreakDataIndex() const = 0;

  virtual void Initialize() = 0;
  virtual void IncreaseStreak() = 0;
  virtual void ResetStreak() = 0;
};

// The worth of wins for a streak, range by range.
struct TournamentStreaks {
  std::vector<StreakData> streaks;
  std::optional<int> newStreakIndex;      // the range that the new streak enters, if it enters one
  std::optional<int> currentStreakIndex;  // the range that holds the new streak
};

// Reckons what a level changes.
class ITournamentReviewDataFactory {
 public:
  virtual ~ITournamentReviewDataFactory() = default;
  virtual TournamentStreaks GetStreaks(int oldStreak, int newStreak) const = 0;
  // The range by which a won level is scored.
  virtual StreakData GetStreakData(int newStreak, int oldStreak) const = 0;
  virtual TournamentReviewWidgetData ResolveTournamentReviewWidgetData(
      int newStreak, int oldStreak, std::optional<int> fromPosition, std::optional<int64_t> fromScore,
      Reason openReason, std::shared_ptr<const LeaderboardSnapshot> leaderboardSnapshot) const = 0;
};

}  // namespace game
