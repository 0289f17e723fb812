/*
 * Joins the backend commands to the session model, the cache and the events that the rest of the
 * game listens to. A win either joins a tournament, which writes a new session, or is added to the
 * running one, which raises the score locally before it is sent. Answers update the model first
 * and the cache after it, as the cache copies from the model. Failures that are fatal to the
 * tournament end in Abort, which raises Aborted, and callers then get an empty result.
 */
#include "game/events/Tournament/Feature/Backend/TournamentInteractor.h"

#include "content/ZephraneSettings.pb.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/events/Tournament/Feature/Course/TournamentInfo.h"

namespace game {

using namespace wire::tournament::v1;  // NOLINT: all messages here come from it

TournamentInteractor::TournamentInteractor(
    ITournamentSessionModel& sessionModel, ITournamentCacheProvider& cacheProvider,
    ITournamentSettingsProvider& settingsProvider, const ZephraneSettings& settings,
    ICrashlyticsManager& crashlyticsManager, ITimeProviderSwitcher& clock, GetAvailableTournamentCommand& getAvailable,
    JoinTournamentCommand& join, GetTournamentStateCommand& getState, SyncTournamentScoreCommand& syncScore,
    ClaimTournamentRewardCommand& claimReward, UpdateUserProfileCommand& updateProfile)
    : _sessionModel(sessionModel),
      _cacheProvider(cacheProvider),
      _settingsProvider(settingsProvider),
      _settings(settings),
      _crashlyticsManager(crashlyticsManager),
      _clock(clock),
      _getAvailable(getAvailable),
      _join(join),
      _getState(getState),
      _syncScore(syncScore),
      _claimReward(claimReward),
      _updateProfile(updateProfile),
      _stateSynced(getState.StateSynced.Subscribe([this](const auto& state) { StateReceived.Raise(state); })) {}

void TournamentInteractor::Abort(const std::exception& exception) {
  Log::Error("{}", exception.what());
  _crashlyticsManager.SendException(exception);
  Aborted.Raise();
}

// A cancellation and a fatal failure both give an empty result, but only the latter aborts the
// tournament.
Task<std::optional<UserTournament>> TournamentInteractor::GetAvailableTournamentAsync(CancellationToken token) {
  try {
    co_return co_await _getAvailable.ExecuteAsync(_settings->TournamentVariationName(), token);
  } catch (const engine::OperationCanceledException&) {
  } catch (const TournamentFatalException& exception) {
    Abort(exception);
  }
  co_return std::nullopt;
}

Task<> TournamentInteractor::JoinTournamentsAsync(int startAddScore, int level, CancellationToken token) {
  // Marks the join as running until this call ends, whichever way it does.
  const Turn turn(_isJoinInProgress);
  if (!turn) {
    // A call that finds a join running starts none of its own; it returns once that one has ended.
    // A cancellation during this wait reaches the caller, as it lies outside the try below.
    co_await engine::While([this] { return _isJoinInProgress; }, token);
    co_return;
  }
  TournamentScores initialScore;
  initialScore.set_add_score(startAddScore);
  // Set before the request, so the score carries the time of the win and not that of the answer.
  initialScore.mutable_added_at()->set_seconds(TimestampHelper::ToUnixTimestamp(_clock.UtcNow()));
  try {
    const auto answer = co_await _join.ExecuteAsync(initialScore, level, token);
    _tournamentJoinConnectionLost = false;
    if (!answer) co_return;
    StartTournament(*answer);
    // Has to follow StartTournament, which replaces the session and would wipe the counters. The
    // streak isn't raised here, because the new session starts with 1 already.
    IncreasePassedLevels();
  } catch (const engine::OperationCanceledException&) {
  } catch (const ConnectionLostException&) {
    Log::Warning("Connection lost while joining tournament.");
    _tournamentJoinConnectionLost = true;
  } catch (const UserAlreadyParticipatingException& exception) {
    _tournamentJoinConnectionLost = false;
    _crashlyticsManager.SendException(exception);
    // Done before the event is raised, so a listener that syncs finds the win among the debts.
    KeepWinAfterLostJoin(initialScore);
    UserAlreadyParticipatingError.Raise();
  } catch (const std::exception& exception) {
    _tournamentJoinConnectionLost = false;
    Abort(exception);
  }
}

// The debt takes amount and time from the initial score of the join that was turned down, so the
// win goes to the backend with the next sending.
void TournamentInteractor::KeepWinAfterLostJoin(const TournamentScores& scores) {
  _cacheProvider.CacheDebt(ScoreDebt(scores.add_score(), scores.added_at()));
  CountWin();
}

// Makes up for what a join does when its answer arrives: the tournament is counted and reported as
// started, and its win is added.
void TournamentInteractor::CountLostJoin() {
  _join.Count();
  CountWin();
}

void TournamentInteractor::CountWin() {
  _cacheProvider.IncreaseStreak();
  IncreasePassedLevels();
}

// The join answer is repacked as a state, so listeners take it in the same way as a synced one.
// After that come the new session, the start in the model and the event.
void TournamentInteractor::StartTournament(const JoinTournamentResponse& answer) {
  GetTournamentStateResponse state;
  *state.mutable_user_tournament() = answer.user_tournament();
  *state.mutable_me() = answer.me();
  *state.mutable_leaderboard_windows() = answer.leaderboard_windows();
  StateReceived.Raise(state);

  const DateTime endTime = ToDateTime(answer.user_tournament().end_time());
  _cacheProvider.CacheTournamentData(NewSession(answer));
  // The time left is reckoned with the game's clock: an end at 12:00 joined at 10:30 passes one
  // hour and a half.
  _sessionModel.SetTournamentStarted(endTime, endTime - _clock.UtcNow(), answer.participation_uid());
  TournamentJoined.Raise();
  // Comes last because it copies from the session model, which has to know the player and the
  // participation by now; without a current player it writes nothing.
  _cacheProvider.CacheState(USER_TOURNAMENT_STATUS_PARTICIPATING);
}

// Fields not set here, among them debts, pending rewards and the level counters, begin at their
// defaults.
TournamentSessionData TournamentInteractor::NewSession(const JoinTournamentResponse& answer) const {
  TournamentSessionData session;
  session.tournamentKey = answer.user_tournament().tournament().key();
  session.tournamentName = answer.user_tournament().tournament().name();
  session.cachedScore = answer.me().score();
  session.cachedPosition = answer.me().position();
  session.currentParticipationId = answer.user_tournament().participation_uid();
  session.endTime = answer.user_tournament().end_time().seconds();
  session.state = answer.user_tournament().status();
  session.winStreaks = 1;
  session.streakConfigurations = _settingsProvider.StreakWinConfiguration();
  return session;
}

// Only a fatal failure is handled here; a cancellation is not caught.
Task<std::optional<GetTournamentStateResponse>> TournamentInteractor::GetTournamentStateAsync(
    bool syncDebt, std::string participationId, bool repeated, CancellationToken token) {
  try {
    co_return co_await _getState.ExecuteAsync(syncDebt, participationId, repeated, token);
  } catch (const TournamentFatalException& exception) {
    Abort(exception);
  }
  co_return std::nullopt;
}

Task<> TournamentInteractor::TryAddTournamentScoreAsync(int64_t addScore, int delayInMs, CancellationToken token) {
  const LeaderboardPlayer* const player = _sessionModel.CurrentPlayer();
  if (!player) co_return;
  const std::chrono::milliseconds delay(delayInMs);
  // Dated for the moment the request is due: a win at 12:00:00 with a delay of 2000 ms is stamped
  // 12:00:02.
  const ScoreDebt win(addScore, TimestampHelper::ToUnixTimestamp(_clock.UtcNow() + delay));
  const std::string participationId = _sessionModel.ParticipationId();
  // Shows the gain at once and keeps the place until the backend answers: 40 trophies and a win of
  // 5 give 45. It must precede the sync command, which caches the model's score before sending.
  _sessionModel.UpdatePlayerScore(player->score.trophiesCount + addScore, player->score.place, true);
  try {
    const auto answer = co_await _syncScore.ExecuteAsync(win, participationId, delay, token);
    // The player may have moved to another tournament during the request; its standings must not
    // be overwritten with those of the old one.
    if (!answer || _sessionModel.ParticipationId() != participationId) co_return;
    UpdateStandings(_sessionModel, _cacheProvider, answer->me(), answer->leaderboard_windows());
    // Follows the update of the standings, so the backend's figures are stored and not the local
    // guess.
    _cacheProvider.CacheState(USER_TOURNAMENT_STATUS_PARTICIPATING);
  } catch (const TournamentFatalException& exception) {
    Abort(exception);
  }
}

// After a cancellation the cache is kept, so the prize can still be claimed later.
Task<std::optional<ClaimTournamentRewardResponse>> TournamentInteractor::ClaimRewardAsync(bool ignoreGetState,
                                                                                          CancellationToken token) {
  try {
    co_return co_await _claimReward.ExecuteAsync(ignoreGetState, token);
  } catch (const engine::OperationCanceledException&) {
  } catch (const TournamentFatalException& exception) {
    Abort(exception);
    _cacheProvider.ClearCache();  // or the next start would claim again
  }
  co_return std::nullopt;
}

Task<bool> TournamentInteractor::UpdateUserProfileAsync(std::string name, std::string avatarId,
                                                        CancellationToken token) {
  // Passes the command's task on without a try, since the command itself turns failures into
  // false.
  return _updateProfile.ExecuteAsync(std::move(name), std::move(avatarId), std::move(token));
}

void TournamentInteractor::IncreasePassedLevels() {
  _cacheProvider.IncreaseTotalCompletedLevels();
  _cacheProvider.IncreaseTotalGamesDuringTournament();
}

// Uses outside an active tournament are ignored, so they don't end up in the statistics of its
// session.
void TournamentInteractor::TryIncreaseBoosterUsageCount(const std::string& boosterId) {
  if (_sessionModel.State() == EventState::Active) _cacheProvider.IncreaseBoosterUsedCount(boosterId);
}

}  // namespace game
