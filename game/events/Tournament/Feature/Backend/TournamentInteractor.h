/*
 * Declares the entry point through which the game takes part in tournaments, from finding and
 * joining one to claiming its prize. Each asynchronous call hands its request to one of the
 * commands, and the results reach the game as return values and as events of the interface. Two
 * flags describe the join: whether one is running, and whether the last one failed for lack of a
 * connection.
 */
#pragma once

#include "game/events/Tournament/Feature/Backend/TournamentCommands.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"

namespace game {

class TournamentInteractor final : public Object, public ITournamentInteractor {
 public:
  TournamentInteractor(ITournamentSessionModel& sessionModel, ITournamentCacheProvider& cacheProvider,
                       ITournamentSettingsProvider& settingsProvider, const ZephraneSettings& settings,
                       ICrashlyticsManager& crashlyticsManager, ITimeProviderSwitcher& clock,
                       GetAvailableTournamentCommand& getAvailable, JoinTournamentCommand& join,
                       GetTournamentStateCommand& getState, SyncTournamentScoreCommand& syncScore,
                       ClaimTournamentRewardCommand& claimReward, UpdateUserProfileCommand& updateProfile);

  bool TournamentJoinConnectionLost() const override { return _tournamentJoinConnectionLost; }
  bool IsJoinInProgress() const override { return _isJoinInProgress; }

  Task<std::optional<wire::tournament::v1::UserTournament>> GetAvailableTournamentAsync(
      CancellationToken token) override;
  Task<> JoinTournamentsAsync(int startAddScore, int level, CancellationToken token) override;
  Task<std::optional<wire::tournament::v1::GetTournamentStateResponse>> GetTournamentStateAsync(
      bool syncDebt, std::string participationId, bool repeated, CancellationToken token) override;
  Task<> TryAddTournamentScoreAsync(int64_t addScore, int delayInMs, CancellationToken token) override;
  Task<std::optional<wire::tournament::v1::ClaimTournamentRewardResponse>> ClaimRewardAsync(
      bool ignoreGetState, CancellationToken token) override;
  Task<bool> UpdateUserProfileAsync(std::string name, std::string avatarId, CancellationToken token) override;

  void CountLostJoin() override;
  // Counts a level and a game without touching the streak; CountWin is the variant that raises the
  // streak as well.
  void IncreasePassedLevels() override;
  void TryIncreaseBoosterUsageCount(const std::string& boosterId) override;
  void Abort(const std::exception& exception) override;

 private:
  // Must run before the win is counted, as it replaces the cached session.
  void StartTournament(const wire::tournament::v1::JoinTournamentResponse& answer);
  // The player's record for a tournament that begins with this win.
  TournamentSessionData NewSession(const wire::tournament::v1::JoinTournamentResponse& answer) const;
  // An earlier win has joined already, so this one is the next.
  void KeepWinAfterLostJoin(const wire::tournament::v1::TournamentScores& scores);
  void CountWin();

  // The references are not owned, and the commands are shared: the claim command is built on a
  // score and a state command too, so their turns and events work only if the same objects are
  // passed in.
  ITournamentSessionModel& _sessionModel;
  ITournamentCacheProvider& _cacheProvider;
  ITournamentSettingsProvider& _settingsProvider;
  const ZephraneSettings& _settings;
  ICrashlyticsManager& _crashlyticsManager;
  ITimeProviderSwitcher& _clock;
  GetAvailableTournamentCommand& _getAvailable;
  JoinTournamentCommand& _join;
  GetTournamentStateCommand& _getState;
  SyncTournamentScoreCommand& _syncScore;
  ClaimTournamentRewardCommand& _claimReward;
  UpdateUserProfileCommand& _updateProfile;

  // Set when a join ends with a lost connection, and cleared by the next one that gets an answer
  // or fails in another way. A cancelled join leaves it as it was.
  bool _tournamentJoinConnectionLost = false;
  // Held by a Turn while a join runs; other callers wait on it, so it must not be set by hand.
  bool _isJoinInProgress = false;
  // Passes synced states on as StateReceived. Its callback captures this object, so the
  // subscription is kept as a member, and as the last one it is destroyed first.
  Subscription _stateSynced;
};

}  // namespace game
