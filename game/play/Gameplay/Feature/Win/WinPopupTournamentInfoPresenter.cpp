/*
 * Passes a won level to the tournament and keeps the leaderboard that comes back, on which both
 * methods that show something depend. CountWin must therefore run before them. Where it joins a
 * tournament instead of updating one, it sets no snapshot, and they have nothing to show.
 */
#include "game/play/Gameplay/Feature/Win/WinPopupTournamentInfoPresenter.h"

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

Task<> WinPopupTournamentInfoPresenter::CountWin(LevelType levelType) {
  if (!IsActive()) co_return;
  const bool canJoin = levelType == LevelType::Basic || levelType == LevelType::Hard;
  // The join is not awaited, so CountWin ends before its outcome is known. A level that is neither
  // Basic nor Hard skips this and goes on to the update.
  if (canJoin && _tournamentInGameService->CanJoinTournament())
    co_return _tournamentInGameService->TryJoinTournamentAsync(true).Forget();
  _leaderboardSnapshot = _tournamentInGameService->UpdateTournamentState(true);
}

void WinPopupTournamentInfoPresenter::TryShowTournamentInfo() {
  if (!_leaderboardSnapshot) return;
  NavigationOptions options({{kTournamentScoreDataHistoryParameter, _tournamentInGameService->ScoreDataHistory()}});
  _navigation.Navigate(NavigationRoutes::TournamentWinPopupFrame, options.KeepMemory()).Forget();
}

Task<> WinPopupTournamentInfoPresenter::TryShowTournamentWinFlow(LevelType levelType, CancellationToken token) {
  const std::vector<std::string>& exclusions = _tournamentSettingsProvider.WinRewardPopupLevelTypeExclusions();
  const bool isExcluded = Contains(exclusions, ToStringValue(levelType));
  // The exclusions are compared with the type's string form, so they must be spelled as
  // ToStringValue writes them.
  if (!IsActive() || !_leaderboardSnapshot || isExcluded) co_return;
  NavigationOptions options({{kTournamentScoreDataHistoryParameter, _tournamentInGameService->ScoreDataHistory()},
                             {kTournamentStreakDataParameter, _tournamentInGameService->CurrentStreakData()},
                             {kTournamentLeaderboardSnapshotParameter, _leaderboardSnapshot},
                             {NavigationParams::PopupOpenedAutomatically, true}});
  options.OnTop().KeepMemory();
  // Waits until the popup is closed, so that the caller navigates on only after that.
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::TournamentMainPopup, options, token);
}

}  // namespace game
