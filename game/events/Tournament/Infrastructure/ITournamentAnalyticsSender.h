#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// What a player did in a tournament that has ended.
struct TournamentProgressData {
  int saveStreakTotalUsed = 0;
  int totalHintsUsed = 0;
  int levelsCompleted = 0;
  bool frameEarned = false;
  int hintsEarned = 0;
};

// Tells analytics of tournaments.
class ITournamentAnalyticsSender {
 public:
  // Why the board opened.
  static constexpr const char* TournamentIcon = "tournament icon";
  static constexpr const char* LevelOver = "level over";

  virtual ~ITournamentAnalyticsSender() = default;
  virtual void SendTournamentStarted(int tournamentPlayed) = 0;
  virtual void SendTournamentRoomPopupOpened(const std::string& reason, int place) = 0;
  virtual void SendTournamentEnd(const TournamentProgressData& progress, int place, int64_t trophiesEarned,
                                 int tournamentId) = 0;
  virtual void AddTournamentsParticipatedProperty() = 0;
  virtual void AddTournamentsWonProperty(bool won) = 0;
  virtual void SetRewardUserProperty(const std::string& rewardId, int currentAmount) = 0;
  virtual void AddTournamentLevelOverProperties(AnalyticsParameters& parameters, int playedTournaments) = 0;
};

}  // namespace game
