#include "game/events/Tournament/Feature/Widget/TournamentWidgetPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

void TournamentWidgetPresenter::Initialize() {
  UntilDisposed(_sessionModel.StateUpdated.Subscribe([this](EventState) { UpdateWidgetDisplay(); }));
  UntilDisposed(_sessionModel.PlayerInfoUpdated.Subscribe([this](const LeaderboardPlayer&) { ShowPlace(); }));
  UntilDisposed(_sessionModel.DurationUpdated.Subscribe([this] { UpdateTimer(); }));
  OnTap(View()->Button(), [this] { OnButtonClicked(); });
  if (_sessionModel.State() == EventState::None) View()->Owner().SetActive(false);
  UpdateWidgetDisplay();
}

void TournamentWidgetPresenter::UpdateWidgetDisplay() {
  const EventState state = _sessionModel.State();
  View()->SetActive(state != EventState::None);
  if (state == EventState::None) return;
  View()->LocalizationComponent().Localize(  // the level may have come after the card
      _l12, LocalizationArgs{{"UnlockLevel", std::to_string(_settingsProvider.AvailableLevel())}});
  const bool isLost = _interactor.TournamentJoinConnectionLost(), isLocked = state == EventState::Locked;
  View()->SetButtonActiveState(!isLost && !isLocked);
  if (isLost) return View()->SetLostConnectionState();
  const bool isWelcomeDue = !_isUnlocked && _tutorialManager.IsTutorialActive(TutorialType::WelcomeToTournament);
  if (isLocked || isWelcomeDue) return View()->ShowState(EventState::Locked);
  View()->ShowState(HasNeverPlayed() ? EventState::Waiting : state);
  ShowPlace();
  View()->SetTournamentName(_settingsProvider.GetTournamentName(_sessionModel.TournamentName()));
  UpdateTimer();
}

bool TournamentWidgetPresenter::HasNeverPlayed() const {
  const TournamentData& data = _userProfile.Get<TournamentData>();
  return data.playedTournaments == 0 && data.tournamentSessionData.totalGamesDuringTournament == 0;
}

void TournamentWidgetPresenter::ShowPlace() {
  if (const LeaderboardPlayer* const me = _sessionModel.CurrentPlayer()) View()->SetRankingPlaceText(me->score.place);
}

void TournamentWidgetPresenter::UpdateTimer() {
  const std::optional<TimeSpan> left = _sessionModel.Duration();
  if (!left) return;
  const int64_t seconds = std::chrono::duration_cast<std::chrono::seconds>(*left).count();
  View()->SetTimerText(*left > TimeSpan::zero() ? ToShortDigitsFormat(seconds)
                                                : _l12["tournament/widget/timer/results"].value_or(""));
}

Task<> TournamentWidgetPresenter::UnlockOfferAsync(CancellationToken token) {
  _feedback.Play(AudioSoundParams::LobbyWidgetUnlock, VibrationPattern::MediumImpact);
  co_await View()->UnlockAsync(token);
  _isUnlocked = true;
  UpdateWidgetDisplay();  // the player may have joined before the welcome
}

void TournamentWidgetPresenter::OnButtonClicked() {
  _feedback.Play(AudioSoundParams::TournamentClick, VibrationPattern::Selection);
  switch (_sessionModel.State()) {
    case EventState::Waiting:
      return NavigateToGameplay();
    case EventState::Active:
      return ShowTournamentPopup(PresenterCancellationToken()).Forget();
    case EventState::WaitingToEnd:
      return _endHandlerProcess.TryRunRewardGiveSequence(PresenterCancellationToken()).Forget();
    default:
      return;
  }
}

void TournamentWidgetPresenter::NavigateToGameplay() {
  _feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  _multimediaController.StopMusic(MusicContext::Lobby);
  _sceneTransitionService.Navigate(NavigationRoutes::GameplayScene).Forget();
}

// Where the time has run out on the board, the result follows.
Task<> TournamentWidgetPresenter::ShowTournamentPopup(CancellationToken token) {
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::TournamentMainPopup, NavigationOptions().KeepMemory(),
                                               token);
  if (_sessionModel.State() == EventState::WaitingToEnd) co_await _endHandlerProcess.TryRunRewardGiveSequence(token);
}

}  // namespace game
