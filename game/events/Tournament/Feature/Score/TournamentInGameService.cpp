#include "game/events/Tournament/Feature/Score/TournamentInGameService.h"

namespace game {

bool TournamentInGameService::CanJoinTournament() const {
  return _sessionModel.State() == EventState::Waiting &&
         _levelProgressManager.CompletedLevels() >= _settingsProvider.AvailableLevel() &&
         !_interactor.IsJoinInProgress();
}

std::shared_ptr<const LeaderboardSnapshot> TournamentInGameService::UpdateTournamentState(bool isWin) {
  const int oldStreak = _cacheProvider.CurrentStreak();
  _currentStreakData = {oldStreak, UpdateTournamentStreak(isWin)};

  const EventState state = _sessionModel.State();
  if (!isWin) {
    if (state == EventState::Waiting) _cacheProvider.IncrementTournamentStartAttempts();
    return nullptr;
  }
  const std::optional<TimeSpan> timeLeft = _sessionModel.Duration();
  const bool isExpired = timeLeft && *timeLeft <= TimeSpan(0);
  if (isExpired || (state != EventState::Active && state != EventState::WaitingToEnd)) return nullptr;
  AddTrophies();
  return TakeSnapshot();
}

int TournamentInGameService::UpdateTournamentStreak(bool isWin) {
  const EventState state = _sessionModel.State();
  if (state == EventState::Waiting || state == EventState::Active)
    isWin ? _streakProvider.IncreaseStreak() : _streakProvider.ResetStreak();
  return _streakProvider.CurrentStreak();
}

void TournamentInGameService::AddTrophies() {
  const auto score = [this]() -> std::optional<ScoreData> {
    const LeaderboardPlayer* const player = _sessionModel.CurrentPlayer();
    return player ? std::optional(player->score) : std::nullopt;
  };
  _interactor.IncreasePassedLevels();
  _scores.Old = score();
  _interactor.TryAddTournamentScoreAsync(CalculateAddScore(), 0, {}).Forget();
  _scores.New = score();
}

int TournamentInGameService::CalculateAddScore() const {
  return _reviewDataFactory.GetStreakData(_currentStreakData.NewStreak, _currentStreakData.OldStreak).multiplier;
}

std::shared_ptr<const LeaderboardSnapshot> TournamentInGameService::TakeSnapshot() const {
  try {
    return LeaderboardSnapshot::Create(_sessionModel.Leaderboard());
  } catch (const InvalidOriginLeaderboard& exception) {
    _crashlyticsManager.SendException(exception);
    Log::Exception(exception);
    return nullptr;
  }
}

Task<> TournamentInGameService::TryJoinTournamentAsync(bool isWin) {
  if (!isWin || !CanJoinTournament()) return CompletedTask();
  return _interactor.JoinTournamentsAsync(CalculateAddScore(), _levelProgressManager.CompletedLevels(), {});
}

void TournamentInGameService::Dispose() {
  _currentStreakData = {};
  _scores = {};
}

}  // namespace game
