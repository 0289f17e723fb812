/*
 * Carries out the requests to the tournament backend and decides which failures are repeated,
 * swallowed or passed on. Scores are written to the cache as debts first and leave it once the
 * backend has taken or refused them, so a failed request loses nothing. Asking for the state and
 * claiming the prize both send those debts beforehand through the same score command, whose
 * sendings run one at a time. Claiming then checks that the tournament is really over, and only
 * after that collects.
 */
#include "game/events/Tournament/Feature/Backend/TournamentCommands.h"

#include "content/ZephraneSettings.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/events/Tournament/Feature/Course/TournamentInfo.h"

namespace game {

using namespace wire::tournament::v1;  // NOLINT: all messages here come from it

// Waits before it checks, so even a connection that returns at once costs one delay of 5 seconds.
// This keeps RetryAsync from calling again in a tight loop.
Task<> TournamentCommand::WaitUntilConnectionRestored(CancellationToken token) {
  for (bool isConnected = false; !isConnected;) {
    co_await engine::Delay(RepeatDelayInSec, token);
    isConnected = co_await _services.connection.CheckInternetConnectionAsync(token);
  }
}

int TournamentCommand::Place() const {
  const LeaderboardPlayer* const player = _services.model.CurrentPlayer();
  return player ? player->score.place : 0;
}

Task<std::optional<UserTournament>> GetAvailableTournamentCommand::ExecuteAsync(std::string tournamentVariationName,
                                                                                CancellationToken token) {
  // Name and token are captured by copy, since RetryAsync may call this many times.
  const auto list = [this, tournamentVariationName, token] {
    return _services.client.ListTournamentsAsync(tournamentVariationName, token);
  };
  const ListTournamentsResponse answer = co_await RetryAsync<ListTournamentsResponse>(list, token);
  // The outer loop runs over the statuses, so rank decides and not the order of the list: with a
  // participating tournament first and a pending reward second, the second is returned.
  // Tournaments in another status, such as completed, are passed over.
  for (const UserTournamentStatus status : {USER_TOURNAMENT_STATUS_REWARD_PENDING, USER_TOURNAMENT_STATUS_PARTICIPATING,
                                            USER_TOURNAMENT_STATUS_NOT_PARTICIPATING})
    if (const UserTournament* found = Find(answer.user_tournaments(), status, &UserTournament::status))
      co_return *found;
  co_return std::nullopt;
}

Task<std::optional<JoinTournamentResponse>> JoinTournamentCommand::ExecuteAsync(TournamentScores initialScore,
                                                                                int level, CancellationToken token) {
  // Checked before the request, so without a connection the backend never hears of this join.
  // Nothing is repeated here; the caller decides what a failure means.
  const bool isConnected = co_await _services.connection.CheckInternetConnectionAsync(token);
  if (!isConnected) throw ConnectionLostException();
  JoinTournamentParams params{_services.model.TournamentKey(),
                              _settings->TournamentVariationName(),
                              std::move(initialScore),
                              level,
                              kWindowSize,
                              Place()};
  JoinTournamentResponse answer = co_await _services.client.JoinTournamentAsync(std::move(params), token);
  // An empty participation id means the player was not let in, so the tournament is not counted as
  // played.
  if (answer.participation_uid().empty()) co_return std::nullopt;
  Count();
  co_return answer;
}

// Raises the count before it is read, so the event carries the number of this tournament: after 3
// played ones it sends 4.
void JoinTournamentCommand::Count() {
  _services.cache.IncrementPlayedTournaments();
  _analyticsSender.SendTournamentStarted(_services.cache.PlayedTournaments());
}

Task<SyncTournamentScoreCommand::Answer> SyncTournamentScoreCommand::ExecuteAsync(std::optional<ScoreDebt> newAddScore,
                                                                                  std::string participationId,
                                                                                  TimeSpan requestDelay,
                                                                                  CancellationToken token) {
  if (newAddScore) {  // before it is sent: the game may end meanwhile
    _services.cache.CacheDebt(*newAddScore);
    // Stores the standings of the session model, which the caller has already raised by the new
    // score.
    _services.cache.CacheState(USER_TOURNAMENT_STATUS_PARTICIPATING);
  }
  // A fatal failure goes on to the caller. After a lost connection or an unknown failure the debt
  // stays kept for a later sending.
  try {
    // The wait comes before the turn is taken, so it doesn't hold up other sendings. One of them
    // may take the new score along meanwhile; SendAsync then finds nothing left and gives no
    // answer.
    if (requestDelay > TimeSpan(0)) co_await engine::Delay(std::chrono::duration<double>(requestDelay).count(), token);
    co_return co_await SendAsync(participationId, token);
  } catch (const TournamentFatalException&) {
    throw;
  } catch (const ConnectionLostException&) {
  } catch (const TournamentScoreNotAcceptedException& exception) {
    _services.crashlytics.SendException(exception);
    // A refused score is taken out of the cache, or each later sending would offer it again.
    if (newAddScore) _services.cache.RemoveDebts({*newAddScore});
  } catch (const std::exception& exception) {
    Log::Exception(exception);
    _services.crashlytics.SendException(exception);
  }
  co_return std::nullopt;
}

// Waits for its turn in a loop, because several callers may be waiting and another may have
// started sending by the time this one resumes.
Task<SyncTournamentScoreCommand::Answer> SyncTournamentScoreCommand::SendAsync(std::string participationId,
                                                                               CancellationToken token) {
  while (_isSending) co_await engine::While([this] { return _isSending; }, token);
  const Turn turn(_isSending);
  // Read only once the turn is held. Read earlier, the list could still contain debts that the
  // sending before was about to deliver, and they would count twice.
  const std::vector<ScoreDebt> debts = _services.cache.GetCachedDebt();
  if (debts.empty()) co_return std::nullopt;
  std::vector<TournamentScores> scores;
  for (const ScoreDebt& debt : debts) {
    scores.emplace_back().set_add_score(debt.addScore);
    *scores.back().mutable_added_at() = debt.GetTime();
  }
  AddTournamentScoreResponse answer =
      co_await _services.client.AddTournamentScoreAsync(scores, participationId, Place(), kWindowSize, token);
  // Removes just the debts that went out with this request. If two were sent and a third was
  // cached while waiting, the third stays for the next sending. When the request throws, this line
  // isn't reached and all of them stay.
  _services.cache.RemoveDebts(debts);
  co_return answer;
}

Task<GetTournamentStateCommand::Answer> GetTournamentStateCommand::ExecuteAsync(bool syncDebt,
                                                                                std::string participationId,
                                                                                bool isRepeated,
                                                                                CancellationToken token) {
  const auto sync = [this, syncDebt, participationId, token] {
    return SyncStateAsync(syncDebt, participationId, token);
  };
  // The repeated form goes on until there is a state. The single form below turns a failure that
  // isn't fatal into an empty answer.
  if (isRepeated) co_return co_await RetryAsync<Answer>(sync, token);
  try {
    co_return co_await SyncStateAsync(syncDebt, participationId, token);
  } catch (const TournamentFatalException&) {
    throw;
  } catch (const std::exception& exception) {
    Log::Warning("[Tournament] No state: {}", exception.what());
  }
  co_return std::nullopt;
}

Task<GetTournamentStateCommand::Answer> GetTournamentStateCommand::SyncStateAsync(bool syncDebt,
                                                                                  std::string participationId,
                                                                                  CancellationToken token) {
  // Debts go first so that the state which follows can include them. Failures that aren't fatal
  // are swallowed in there, so the state is asked for even if the sending failed.
  if (syncDebt) co_await _syncScore.ExecuteAsync(std::nullopt, participationId, TimeSpan(0), token);
  Answer answer = co_await AskAsync(participationId, token);
  // AskAsync gives a filled answer or throws, so it can be dereferenced here. Listeners are told
  // before the caller gets the answer.
  StateSynced.Raise(*answer);
  co_return answer;
}

Task<GetTournamentStateCommand::Answer> GetTournamentStateCommand::AskAsync(std::string participationId,
                                                                            CancellationToken token) {
  GetTournamentStateResponse answer =
      co_await _services.client.GetTournamentStateAsync(Place(), kWindowSize, participationId, token);
  co_return answer;
}

Task<ClaimTournamentRewardCommand::Answer> ClaimTournamentRewardCommand::ExecuteAsync(bool ignoreGetState,
                                                                                      CancellationToken token) {
  // Taken once before the first wait, so all steps concern the same tournament even if the model
  // changes meanwhile.
  const std::string participationId = _services.model.ParticipationId();
  const auto sendDebts = [this, participationId, token] { return SendDebtsAsync(participationId, token); };
  // The result is not needed: the retry repeats only when a lost connection is thrown, while a
  // false means the debts could not be delivered and claiming goes on.
  co_await RetryAsync<bool>(sendDebts, token);
  if (!ignoreGetState) {
    const bool isPending = co_await IsPendingAsync(participationId, token);
    if (!isPending) co_return std::nullopt;
  }
  const auto collect = [this, participationId, token] { return CollectAsync(participationId, token); };
  Answer answer = co_await RetryAsync<Answer>(collect, token);
  // Brings the model to the final score and place from the backend, which may differ from what the
  // device had reckoned.
  _services.model.UpdatePlayerScore(answer->score(), answer->position(), false);
  co_return answer;
}

Task<bool> ClaimTournamentRewardCommand::SendDebtsAsync(std::string participationId, CancellationToken token) {
  try {
    co_await _syncScore.SendAsync(participationId, token);
    co_return true;
  } catch (const ConnectionLostException&) {
    throw;
  } catch (const std::exception& exception) {  // the player still gets the prize
    _services.crashlytics.SendException(exception);
  }
  co_return false;
}

// Asks until there is a state, then judges by status and time left. Participating with 3 seconds
// left, if the tolerance covers them, waits 4 seconds and gives true; with more left than the
// tolerance it gives false. A pending reward leaves the time at 0 and gives true at once.
Task<bool> ClaimTournamentRewardCommand::IsPendingAsync(std::string participationId, CancellationToken token) {
  const auto ask = [this, participationId, token] { return _getState.AskAsync(participationId, token); };
  const GetTournamentStateCommand::Answer state = co_await RetryAsync<GetTournamentStateCommand::Answer>(ask, token);
  const UserTournament& tournament = state->user_tournament();
  TimeSpan left(0);
  if (tournament.status() == USER_TOURNAMENT_STATUS_PARTICIPATING) {
    // The clock is synchronised before the time left is worked out, since a device clock that is
    // ahead would make a running tournament look finished.
    co_await _clock.Sync(token);
    left = ToDateTime(tournament.end_time()) - _clock.UtcNow();
  }
  // AskAsync tells nobody, so listeners are told here, before either result is returned.
  _getState.StateSynced.Raise(*state);
  if (left > kClockTolerance || tournament.status() == USER_TOURNAMENT_STATUS_COMPLETED) co_return false;
  // The extra second lets the end pass on the backend too before the prize is asked for.
  if (left > TimeSpan(0)) co_await engine::Delay(std::chrono::duration<double>(left).count() + 1, token);
  co_return true;
}

Task<ClaimTournamentRewardCommand::Answer> ClaimTournamentRewardCommand::CollectAsync(std::string participationId,
                                                                                      CancellationToken token) {
  _services.cache.CacheState(USER_TOURNAMENT_STATUS_REWARD_PENDING);  // until the player has seen the answer
  co_return co_await _services.client.CollectTournamentRewardAsync(participationId, token);
}

// A lost connection gives false silently; other failures are also reported. Nothing is repeated,
// so trying again is up to the caller.
Task<bool> UpdateUserProfileCommand::ExecuteAsync(std::string name, std::string avatarId, CancellationToken token) {
  try {
    const auto answer = co_await _services.client.UpdateUserProfile(name, avatarId, token);
    co_return answer.has_value();
  } catch (const ConnectionLostException&) {
  } catch (const std::exception& exception) {
    Log::Exception(exception);
    _services.crashlytics.SendException(exception);
  }
  co_return false;
}

}  // namespace game
