/*
 * Starts a tournament session from the backend's answer or from kept data, and does so again when
 * the backend reports a participation unknown to the game. Settings and streaks are set up before
 * the session goes to the state controller. At the start an unseen prize takes the cached route at
 * once; otherwise the request to the backend runs against a timer that falls back to the cache.
 * The session model's marks for initialized and over stop a late step from replacing what is
 * already settled.
 */
#include "game/events/Tournament/Feature/Course/TournamentInitializer.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/ZephraneModule/Infrastructure/TournamentExceptions.h"

namespace game {

using namespace wire::tournament::v1;  // NOLINT: all messages here come from it

namespace {

constexpr double kPatienceInSec = 3;

// Null both when the key is missing and when its value is not a list, so callers need one check.
const google::protobuf::ListValue* ListOf(const google::protobuf::Struct& metadata, const char* key) {
  const auto* const value = Find(metadata.fields(), key);
  return value && value->has_list_value() ? &value->list_value() : nullptr;
}

// An entry with the streakRange 3, 5 and 20 trophies becomes a tier with that range, worth 20. The
// tier is added before its parts are checked, so an incomplete entry stays as a default tier and
// the later ones keep their index. A missing list throws.
std::vector<StreakConfiguration> ReadTiers(const google::protobuf::Struct& metadata) {
  const google::protobuf::ListValue* const list = ListOf(metadata, "streakWinTrophies");
  if (!list) throw std::runtime_error("The tournament's settings don't say what a win is worth");
  std::vector<StreakConfiguration> tiers;
  for (const google::protobuf::Value& value : list->values()) {
    StreakConfiguration& tier = tiers.emplace_back();
    const google::protobuf::ListValue* const range = ListOf(value.struct_value(), "streakRange");
    const auto* const trophies = Find(value.struct_value().fields(), "trophies");
    if (!range || !trophies) continue;
    for (const google::protobuf::Value& end : range->values())
      tier.streakRange.push_back(static_cast<int>(end.number_value()));
    tier.trophies = static_cast<int>(trophies->number_value());
  }
  return tiers;
}

// Unlike the tiers this list is optional; a missing one gives no exclusions.
std::vector<std::string> ReadExclusions(const google::protobuf::Struct& metadata) {
  std::vector<std::string> exclusions;
  if (const auto* const list = ListOf(metadata, "winRewardPopupLevelTypeExclusions"))
    for (const google::protobuf::Value& value : list->values()) exclusions.push_back(value.string_value());
  return exclusions;
}

}  // namespace

void TournamentInitializer::Initialize() {
  _subscriptions.push_back(
      _interactor.UserAlreadyParticipatingError.Subscribe([this] { OnUserAlreadyParticipating().Forget(); }));
  for (Event<>* const changed : {&_characterController.CharacterChanged, &_characterController.NicknameChanged})
    _subscriptions.push_back(changed->Subscribe([this] { OnCharacterChanged().Forget(); }));
}

Task<> TournamentInitializer::StartAsync(CancellationToken token) {
  try {
    if (!_cacheProvider.GetPendingReward().empty())
      InitializeCachedTournament();
    else
      co_await StartByBackend(token);
  } catch (const std::exception& exception) {
    Log::Error("Error resolving tournament state: {}", exception.what());
  }
}

Task<> TournamentInitializer::StartByBackend(CancellationToken token) {
  // Started before the request and not awaited, so its delay runs alongside the request.
  StartByCacheUnlessAnswered(token).Forget();
  const auto tournament = co_await _interactor.GetAvailableTournamentAsync(token);
  engine::ThrowIfCancelled(token);
  if (!tournament) co_return;
  // Has to be settled before InitializeTournamentAsync, which calls ClearCache for a tournament
  // that the player hasn't joined.
  const bool isNew = tournament->status() == USER_TOURNAMENT_STATUS_NOT_PARTICIPATING;
  // The answer to the last claim was lost, or nobody saw it: the same claim brings it again.
  if (isNew && Kept().state == USER_TOURNAMENT_STATUS_REWARD_PENDING) co_return InitializeCachedTournament();
  co_await InitializeTournamentAsync(*tournament, token);
}

Task<> TournamentInitializer::StartByCacheUnlessAnswered(CancellationToken token) {
  co_await engine::Delay(kPatienceInSec, token);
  // Read after the delay, so that what changed during those 3 seconds counts.
  const int state = Kept().state;
  const bool wasRunning =
      state == USER_TOURNAMENT_STATUS_PARTICIPATING || state == USER_TOURNAMENT_STATUS_REWARD_PENDING;
  if (!wasRunning || _sessionModel.Initialized()) co_return;
  // The backend may have told the settings already, and be slow with the rest.
  _settingsProvider.IsTournamentAvailable() ? SetupCachedTournament() : InitializeCachedTournament();
}

Task<> TournamentInitializer::InitializeTournamentAsync(UserTournament currentTournament, CancellationToken token) {
  // Refers to the by-value parameter, which lives in the coroutine frame and so stays valid across
  // the waits.
  const std::string& participationId = currentTournament.participation_uid();
  if (_sessionModel.IsOver(participationId)) co_return;  // said before the player saw the result
  Log::Info("[Tournament] Started tournament initialization. Tournament key: {}", currentTournament.tournament().key());
  if (currentTournament.status() == USER_TOURNAMENT_STATUS_NOT_PARTICIPATING) _cacheProvider.ClearCache();
  const google::protobuf::Struct& metadata = currentTournament.tournament().metadata();
  // Outside the try block, so settings that can't be read reach the caller as an exception and
  // don't lead to the cached session.
  InitializeSettings(ReadTiers(metadata), ReadExclusions(metadata));
  try {
    if (participationId.empty()) {
      // Without a participation there is no state to ask for, so the player and the windows are
      // passed empty.
      _stateController.Initialize(currentTournament, {}, {});
      co_return;
    }
    const auto state = co_await _interactor.GetTournamentStateAsync(true, participationId, true, token);
    // Asked again, because the player may have finished with the tournament during the request.
    if (!state || _sessionModel.IsOver(participationId)) co_return;
    // With participation b at the backend and a in the kept data, the game missed the join, and it
    // is counted as lost. The test comes before the new session is handed on.
    if (currentTournament.status() == USER_TOURNAMENT_STATUS_PARTICIPATING &&
        Kept().currentParticipationId != participationId)
      _interactor.CountLostJoin();
    _stateController.Initialize(state->user_tournament(), state->me(), state->leaderboard_windows());
    co_return;
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
  // Reached only after an exception; the settings are in place by now, so just the session comes
  // from the cache.
  SetupCachedTournament();
}

void TournamentInitializer::InitializeCachedTournament() {
  InitializeSettings(_cacheProvider.CachedStreakWinConfiguration(), {});
  SetupCachedTournament();
}

// Doesn't touch the settings, so they must be set up before the call.
void TournamentInitializer::SetupCachedTournament() {
  Log::Info("[Tournament] Started cached tournament initialization.");
  _stateController.InitializeByCache(Kept(), _cacheProvider.GetCachedLeaderboard());
}

void TournamentInitializer::InitializeSettings(std::vector<StreakConfiguration> tiers,
                                               std::vector<std::string> exclusions) {
  // The level is 0 unless SetAvailableFromLevel was called before.
  _settingsProvider.Initialize(std::move(tiers), std::move(exclusions), _availableFromLevel);
  _streakProvider.Initialize();
}

// A missing tournament is thrown to the handler below, so it ends in Abort like a failed search. A
// failed request for the state doesn't get there, because InitializeTournamentAsync falls back to
// the cache itself.
Task<> TournamentInitializer::OnUserAlreadyParticipating() {
  Log::Info("User already participating in tournament. Trying to reinitialize tournament.");
  try {
    const auto tournament = co_await _interactor.GetAvailableTournamentAsync({});
    if (!tournament) throw TournamentFatalException("Tournament not found");
    co_await InitializeTournamentAsync(*tournament, {});
  } catch (const std::exception& exception) {
    Log::Exception(exception);
    _interactor.Abort(exception);
  }
}

Task<> TournamentInitializer::OnCharacterChanged() {
  // Stays false when there is no session, so the change is recorded as not yet delivered.
  bool isTaken = false;
  if (_sessionModel.State() != EventState::None)
    isTaken = co_await _interactor.UpdateUserProfileAsync(_characterController.Nickname(),
                                                          _characterController.CharacterID(), {});
  _userProfile.Change<TournamentData>(
      [&](auto& data) { data.hasCachedUserData = isTaken; });  // or the next start says it
  if (_sessionModel.State() < EventState::Active) co_return;
  // The answer is used here only for the log, where a missing one gives an empty name.
  const auto state = co_await _interactor.GetTournamentStateAsync(true, _sessionModel.ParticipationId(), false, {});
  Log::Info("[Tournament] User data updated. Tournament state: {}",
            state ? UserTournamentStatus_Name(state->user_tournament().status()) : "");
}

}  // namespace game
