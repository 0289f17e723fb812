/*
 * Declares the cache that lets a tournament outlast a restart of the game. Simple reads are
 * answered here from the session in the profile, while writes and the leaderboard are handled in
 * the source file. The session model and the settings are only sources to copy from, needed when
 * the state is cached.
 */
#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// Keeps the leaderboard on the device, and all else with the player's profile.
class TournamentCacheProvider final : public ITournamentCacheProvider {
 public:
  TournamentCacheProvider(IUserProfile& userProfile, ITournamentSessionModel& sessionModel,
                          ITournamentSettingsProvider& settingsProvider)
      : _userProfile(userProfile), _sessionModel(sessionModel), _settingsProvider(settingsProvider) {}

  int CurrentStreak() const override { return Session().winStreaks; }
  // Kept beside the session and not in it, so it goes on counting from one tournament to the next.
  int PlayedTournaments() const override { return _userProfile.Get<TournamentData>().playedTournaments; }
  std::vector<StreakConfiguration> CachedStreakWinConfiguration() const override {
    return Session().streakConfigurations;
  }

  void CacheDebt(const ScoreDebt& debt) override;
  // Returned by value, so a sender can hold on to the list it sent and later pass that same list
  // to RemoveDebts, even if new debts were added meanwhile.
  std::vector<ScoreDebt> GetCachedDebt() const override { return Session().addScoreDebts; }
  void RemoveDebts(const std::vector<ScoreDebt>& sent) override;

  void IncrementPlayedTournaments() override;
  void CacheState(wire::tournament::v1::UserTournamentStatus status) override;
  void CacheTournamentData(const TournamentSessionData& data) override;
  std::optional<TournamentCache> GetCachedLeaderboard() const override;
  void IncreaseTotalCompletedLevels() override;
  void IncreaseStreak() override;
  void ResetStreak() override;
  void SetPendingReward(const std::vector<RewardItem>& rewards) override;
  std::vector<RewardItem> GetPendingReward() const override { return Session().pendingRewards; }
  void IncrementTournamentStartAttempts() override;
  void ClearCache() override;
  int IncreaseTotalGamesDuringTournament() override;
  void IncreaseStreakUsedCount() override;
  void IncreaseBoosterUsedCount(const std::string& boosterId) override;

 private:
  const TournamentSessionData& Session() const { return _userProfile.Get<TournamentData>().tournamentSessionData; }
  // Changes to the session go through here, as Session() gives read access only.
  void ChangeSession(const std::invocable<TournamentSessionData&> auto& change);

  // None of the three is owned; they have to outlive this object.
  IUserProfile& _userProfile;
  ITournamentSessionModel& _sessionModel;
  ITournamentSettingsProvider& _settingsProvider;
};

}  // namespace game
