#pragma once

namespace game {

// What play tells the running tournament, and asks of it. Each user has an instance of its own.
class ITournamentInGameService {
 public:
  virtual ~ITournamentInGameService() = default;
  virtual bool IsTournamentActive() const = 0;
  // Levels won in a row.
  virtual int CurrentStreak() const = 0;
  virtual void UpdateTournamentState(bool isWin) = 0;
};

}  // namespace game
