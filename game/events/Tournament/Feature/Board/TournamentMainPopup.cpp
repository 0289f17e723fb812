#include "game/events/Tournament/Feature/Board/TournamentMainPopup.h"

#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

void TournamentMainPopupPresenter::Prepare(TournamentMainPopupView& view) {
  const LeaderboardPlayer* const me = _sessionModel.CurrentPlayer();
  _analyticsSender.SendTournamentRoomPopupOpened(Parameter(NavigationParams::PopupOpenedAutomatically)
                                                     ? ITournamentAnalyticsSender::LevelOver
                                                     : ITournamentAnalyticsSender::TournamentIcon,
                                                 me ? me->score.place : 0);
  _interactor.GetTournamentStateAsync(true, _sessionModel.ParticipationId(), false, OpenToken()).Forget();
  try {
    InitializeWidget(*view.tournamentScrollPopupView);
  } catch (const InvalidOriginLeaderboard& exception) {
    _crashlytics.SendException(exception);
    Log::Exception(exception);
    return Close();
  }
  UntilClose(_widget->CloseRequested.Subscribe([this](TournamentCloseReason reason) {
    if (reason == TournamentCloseReason::CloseButton) return HideAndClose(OpenToken()).Forget();
    Close();
  }));
  UntilClose(_sessionModel.StateUpdated.Subscribe([this](EventState state) {
    if (state == EventState::WaitingToEnd) HideAndClose(OpenToken()).Forget();
  }));
}

void TournamentMainPopupPresenter::InitializeWidget(TournamentReviewWidgetView& view) {
  if (const auto snapshot = Parameter(kTournamentLeaderboardSnapshotParameter))
    return _widget->Initialize(view, Parameter(kTournamentStreakDataParameter),
                               Parameter(kTournamentScoreDataHistoryParameter), Reason::WinPopup, snapshot);
  const int streak = _streakProvider.CurrentStreak();
  _widget->Initialize(view, {streak, streak}, {}, Reason::None,
                      LeaderboardSnapshot::Create(_sessionModel.Leaderboard()));
}

Task<> TournamentMainPopupPresenter::Run(CancellationToken token) {
  const bool isInLobby = !Parameter(kTournamentLeaderboardSnapshotParameter);
  if (isInLobby && _tutorialManager.IsTutorialActive(TutorialType::TournamentBaseRules)) {
    _rulesTutorial->Initialize(*PopupView());
    _rulesTutorial->PlayTutorial(token).Forget();
  }
  return _widget->ShowAsync(std::move(token));
}

Task<> TournamentMainPopupPresenter::HideAndClose(CancellationToken token) {
  co_await PopupView()->tournamentScrollPopupView->CloseAsync(token);
  Close();
}

Task<> TournamentMainPopupPresenter::OnClose() {
  _rulesTutorial->Dispose();
  if (PopupView()) PopupView()->Owner().SetActive(false);  // the rows go back to their pool
  return Popup::OnClose();
}

}  // namespace game
