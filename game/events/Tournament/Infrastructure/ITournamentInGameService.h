#pragma once

#include "engine/core/Task.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"

namespace game {

// What play tells the tournament, and asks of it. Each user has an instance of its own, which remembers what the last
// level changed.
class ITournamentInGameService {
 public:
  virtual ~ITournamentInGameService() = default;
  // Levels won in a row.
  virtual int CurrentStreak() const = 0;
  // A tournament waits for the player's first win.
  virtual bool CanJoinTournament() const = 0;
  virtual ITournamentSessionModel& TournamentSessionModel() const = 0;
  virtual TournamentStreakData CurrentStreakData() const = 0;
  virtual game::ScoreDataHistory ScoreDataHistory() const = 0;
  // A win goes on with the streak and brings trophies, a loss ends the streak. Returns the leaderboard with the new
  // score, or nothing where the level didn't count.
  virtual std::shared_ptr<const LeaderboardSnapshot> UpdateTournamentState(bool isWin) = 0;
  // Ends at once where there is nothing to join.
  virtual Task<> TryJoinTournamentAsync(bool isWin) = 0;
  // Forgets what the last level changed.
  virtual void Dispose() = 0;
};

}  // namespace game
