#pragma once

#include "game/events/Tournament/Infrastructure/TournamentRecords.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace game {

// The leaderboard as it is kept between two starts of the game.
struct TournamentCache {
  std::vector<LeaderboardPlayer> leaderboard;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Leaderboard", leaderboard);
  }
};

// What the tournament remembers across restarts and lost connections.
class ITournamentCacheProvider {
 public:
  virtual ~ITournamentCacheProvider() = default;
  virtual int CurrentStreak() const = 0;
  virtual int PlayedTournaments() const = 0;
  virtual std::vector<StreakConfiguration> CachedStreakWinConfiguration() const = 0;

  // Trophies that the backend has not taken yet, the oldest first.
  virtual void CacheDebt(const ScoreDebt& debt) = 0;
  virtual std::vector<ScoreDebt> GetCachedDebt() const = 0;
  // Those that were sent; what came meanwhile stays.
  virtual void RemoveDebts(const std::vector<ScoreDebt>& sent) = 0;

  virtual void IncrementPlayedTournaments() = 0;
  // Keeps the tournament as the session model has it.
  virtual void CacheState(wire::tournament::v1::UserTournamentStatus status) = 0;
  virtual void CacheTournamentData(const TournamentSessionData& data) = 0;
  virtual std::optional<TournamentCache> GetCachedLeaderboard() const = 0;
  virtual void IncreaseTotalCompletedLevels() = 0;
  virtual void IncreaseStreak() = 0;
  virtual void ResetStreak() = 0;
  // A prize that the player has not seen yet; an empty one is none.
  virtual void SetPendingReward(const std::vector<RewardItem>& rewards) = 0;
  virtual std::vector<RewardItem> GetPendingReward() const = 0;
  virtual void IncrementTournamentStartAttempts() = 0;
  // Forgets the tournament.
  virtual void ClearCache() = 0;
  virtual int IncreaseTotalGamesDuringTournament() = 0;
  // The player has saved a streak by reviving a level.
  virtual void IncreaseStreakUsedCount() = 0;
  virtual void IncreaseBoosterUsedCount(const std::string& boosterId) = 0;
};

}  // namespace game
