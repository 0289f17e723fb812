#include "game/events/Tournament/Feature/Course/TournamentStateController.h"

#include "engine/core/Waits.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

using namespace wire::tournament::v1;  // NOLINT: all messages here come from it

namespace {

constexpr double kDelayInSec = 1;

}  // namespace

bool TournamentStateInstancesFactory::IsLevelReached() const {
  return _levelProgressManager.CompletedLevels() + 1 >= _settingsProvider.AvailableLevel();
}

TournamentTransition TournamentStateInstancesFactory::Create(EventState state) {
  const auto hasHappened = std::make_shared<bool>(false);
  const auto isReached = [hasHappened] { return *hasHappened; };
  switch (state) {
    case EventState::None:
      break;
    case EventState::Locked:
      return {EventState::Waiting, [this] { return IsLevelReached(); }, {}};
    case EventState::Waiting:
      return {EventState::Active, isReached,
              _interactor.TournamentJoined.Subscribe([hasHappened] { *hasHappened = true; })};
    case EventState::Active:
      return {EventState::WaitingToEnd, [this] { return _sessionModel.Duration() <= TimeSpan(0); }, {}};
    case EventState::WaitingToEnd:
      return {EventState::None, isReached,
              _navigation.OnCloseWindowHandler().Subscribe([this, hasHappened](const Route& route) {
                // A change of scenes closes it too, and then the next visit to the lobby shows it again.
                if (route == NavigationRoutes::TournamentEndPopup &&
                    _globalStateManager.CurrentState() != GameState::Loading)
                  *hasHappened = true;
              })};
  }
  return {};
}

void TournamentStateController::Subscribe() {
  _stateReceived = _interactor.StateReceived.Subscribe([this](const auto& state) { OnGetStateReceived(state); });
  _aborted = _interactor.Aborted.Subscribe([this] { OnTournamentAborted(); });
}

void TournamentStateController::LateDispose() {
  _loop.request_stop();
  _stateReceived.Unsubscribe();
  _aborted.Unsubscribe();
}

void TournamentStateController::Initialize(const UserTournament& tournament, const LeaderboardParticipant& me,
                                           const LeaderboardWindows& windows) {
  Subscribe();
  UpdateByServer(TournamentInfo::FromServer(tournament, me, windows));
  _cacheProvider.CacheState(_sessionModel.CachedServerState());
}

void TournamentStateController::InitializeByCache(const TournamentSessionData& data,
                                                  const std::optional<TournamentCache>& leaderboard) {
  Subscribe();
  UpdateTournamentState(TournamentInfo::FromCache(data, leaderboard, _characterController));
}

void TournamentStateController::OnGetStateReceived(const GetTournamentStateResponse& response) {
  const bool isOver = _sessionModel.IsOver(response.user_tournament().participation_uid());
  if (isOver || _sessionModel.State() == EventState::None) return;  // an answer that came too late
  TournamentInfo info =
      TournamentInfo::FromServer(response.user_tournament(), response.me(), response.leaderboard_windows());
  if (info.status != _sessionModel.CachedServerState() || RunsOn(info)) return UpdateByServer(std::move(info));
  _sessionModel.UpdatePlayerData(response.me().name(), response.me().avatar());
  UpdateStandings(_sessionModel, _cacheProvider, response.me(), response.leaderboard_windows());
}

void TournamentStateController::OnTournamentAborted() {
  _loop.request_stop();
  _sessionModel.SetState(EventState::None);
}

bool TournamentStateController::RunsOn(const TournamentInfo& info) const {
  return _sessionModel.State() == EventState::WaitingToEnd && GetCurrentState(info) == EventState::Active &&
         *info.session.expiredTime - _clock.UtcNow() > kClockTolerance;
}

void TournamentStateController::UpdateByServer(TournamentInfo info) {
  info.session.currentPlayer->score.trophiesCount += SumOfDebts(_cacheProvider);
  UpdateTournamentState(std::move(info));
}

void TournamentStateController::UpdateTournamentState(TournamentInfo info) {
  _loop.request_stop();
  _loop = {};
  _sessionModel.SetCachedServerState(info.status);
  TournamentSession& session = info.session;
  if (session.expiredTime) session.duration = *session.expiredTime - _clock.UtcNow();
  const EventState state = GetCurrentState(info);
  const CancellationToken token = _loop.get_token();
  _sessionModel.Initialize(state, std::move(session));
  StartTournamentLoopAsync(token).Forget();
}

EventState TournamentStateController::GetCurrentState(const TournamentInfo& info) const {
  if (!_cacheProvider.GetPendingReward().empty()) return EventState::WaitingToEnd;
  switch (info.status) {
    case USER_TOURNAMENT_STATUS_NOT_PARTICIPATING:
      return _states.IsLevelReached() ? EventState::Waiting : EventState::Locked;
    case USER_TOURNAMENT_STATUS_PARTICIPATING:
      return info.session.expiredTime > _clock.UtcNow() ? EventState::Active : EventState::WaitingToEnd;
    case USER_TOURNAMENT_STATUS_REWARD_PENDING:
      return EventState::WaitingToEnd;
    default:
      return EventState::None;
  }
}

// Whoever hears of a change may begin a new loop, which cancels this one: it has to throw before it does any more.
Task<> TournamentStateController::StartTournamentLoopAsync(CancellationToken token) {
  engine::ThrowIfCancelled(token);
  for (EventState state = _sessionModel.State(); state != EventState::None;) {
    const auto transition = std::make_shared<TournamentTransition>(_states.Create(state));
    state = co_await ExecuteAsync(transition, token);
    if (state != EventState::None) _sessionModel.SetState(state);
    engine::ThrowIfCancelled(token);
  }
  _sessionModel.Clear();
  _cacheProvider.ClearCache();
  _sessionModel.InvokeTournamentCycleFinished();
}

Task<EventState> TournamentStateController::ExecuteAsync(std::shared_ptr<TournamentTransition> transition,
                                                         CancellationToken token) {
  do {
    const DateTime before = engine::Clock::UtcNow();  // whatever the game did meanwhile, the time has passed
    co_await engine::Delay(kDelayInSec, token);
    if (!_settingsProvider.IsTournamentAvailable()) co_return EventState::None;
    if (_sessionModel.State() == EventState::Active) {
      const TimeSpan passed = std::max(TimeSpan(0), engine::Clock::UtcNow() - before);
      _sessionModel.SetDuration(std::max(TimeSpan(0), *_sessionModel.Duration() - passed));
      engine::ThrowIfCancelled(token);
    }
  } while (!transition->isReached());
  co_return transition->next;
}

}  // namespace game
