#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPopupPresenter.h"

#include "engine/scene/Layout.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/Helpers/Infrastructure/AtMost.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/Helpers/Infrastructure/TaskHelpers.h"

namespace game {
namespace {

constexpr double kLongestIdle = 2, kLongestFlip = 8;
constexpr double kSecondsBeforeTitles = 0.35;

}  // namespace

GameplayMultiplayerPopupPresenter::GameplayMultiplayerPopupPresenter(
    IPopupsViewsSpawner& popupsViewsSpawner, std::shared_ptr<IGameplayMultiplayerContext> context,
    INavigation& navigation, IMatchRoundControllerFactory& roundControllerFactory,
    IMultimediaController& multimediaController, IMatchResultService& resultService,
    IMultiplayerLevelProgressManager& progress, IMultiplayerGameplayAnalytics& analytics,
    IMultiplayerFocusTracker& focusTracker, ISceneTransitionService& sceneTransitionService, IL12& l12)
    : PopupPresenter(popupsViewsSpawner),
      _context(std::move(context)),
      _navigation(navigation),
      _roundControllerFactory(roundControllerFactory),
      _multimediaController(multimediaController),
      _resultService(resultService),
      _progress(progress),
      _analytics(analytics),
      _focusTracker(focusTracker),
      _sceneTransitionService(sceneTransitionService),
      _l12(l12) {}

Task<> GameplayMultiplayerPopupPresenter::BeforeSpawn() {
  _options = Parameter(kMultiplayerGamePopupOptions);
  _roundController = _roundControllerFactory.Create(_options.isTutorialActive);
  return CompletedTask();
}

Task<> GameplayMultiplayerPopupPresenter::AfterInit() {
  co_await PopupPresenter::AfterInit();
  const CancellationToken token = _open.get_token();
  SetUp();
  co_await AtMost(kLongestIdle, PopupView()->PlayIdleAnimationStateAsync(token), token);
  _roundController->StartRoundSequenceAsync(_rounds.get_token());
  _multimediaController.PlayMusic(MusicContext::Multiplayer);
  ListenToAll();
}

void GameplayMultiplayerPopupPresenter::SetUp() {
  PopupView()->localizationTextComponent->Localize(_l12);
  _context->Initialize(*PopupView(), _options.gameSession);
  _roundController->Initialize(_options.sessions, _context);
  if (!_options.isTutorialActive) _focusTracker.BeginTracking();
  _analytics.SendLevelStartEvent(*Level(), *Profile(SessionType::Player));
  engine::Layout::Now();
  _context->PhrasePresenter()->SelectLetter(Level()->phrase.carriageIndex);
}

void GameplayMultiplayerPopupPresenter::ListenToAll() {
  _subscriptions.push_back(PopupView()->settingsButton->Clicked.Subscribe([this] { OpenPause(); }));
  _subscriptions.push_back(_options.gameSession->Solved.Subscribe([this] { ApplyXpGains(); }));
  _subscriptions.push_back(_roundController->LevelCompleted.Subscribe([this] { ProcessLevelCompleted(); }));
  _subscriptions.push_back(_focusTracker.FocusLostExceeded.Subscribe([this] { OnFocusLostExceeded(); }));
}

void GameplayMultiplayerPopupPresenter::OpenPause() {
  const SettingPopupOptions options{Level(), Profile(SessionType::Player), Profile(SessionType::Opponent), _rounds};
  NavigationOptions navigationOptions({{kSettingPopupOptions, options}});
  _navigation.Navigate(NavigationRoutes::GameplayMultiplayerSettingsPopup, navigationOptions.KeepMemory().OnTop())
      .Forget();
}

void GameplayMultiplayerPopupPresenter::SendLevelOver(MultiplayerLevelOverReason reason) {
  _analytics.SendLevelOverEvent(*Level(), *Profile(SessionType::Player), *Profile(SessionType::Opponent), reason);
}

void GameplayMultiplayerPopupPresenter::ProcessLevelCompleted() {
  _context->ScreenLockController()->RequestBlockInput();
  _multimediaController.StopMusic(MusicContext::Multiplayer);
  _focusTracker.EndTracking();
  ClosePause();
  const Sides<MatchResultState> results = _resultService.CalculateMatchResults(Participants());
  const std::function<void()> count = [&] {
    ApplyXpGains();
    SendLevelOver(ToLevelOverReason(results.player));
  };
  TaskHelpers::SafeInvoke(count);  // whatever comes of it, nothing but the titles leads on from here
  NavigateToResultPopupAsync({_options.isTutorialActive, Level(), results, Participants()}, _open.get_token()).Forget();
}

void GameplayMultiplayerPopupPresenter::ApplyXpGains() {
  if (std::exchange(_isCounted, true)) return;
  const Sides<int> gains = _resultService.CalculateXpGains(Participants());
  _progress.CompleteLevel(Level()->levelId, gains.player);
  for (const SessionType side : {SessionType::Player, SessionType::Opponent})
    Profile(side)->matchResultXp = gains[side];
  Log::Info("XP Updated: Player (+{}), Opponent (+{})", gains.player, gains.opponent);
}

Task<> GameplayMultiplayerPopupPresenter::NavigateToResultPopupAsync(MultiplayerResultGamePopupOptions result,
                                                                     CancellationToken token) {
  co_await Attempt(PlayEndAsync(token), token);
  GoOn(NavigationRoutes::MultiplayerTitlesResultPopup, {{kMultiplayerResultGamePopupOptions, result}},
       ResultForLobby(result), token)
      .Forget();
}

Task<> GameplayMultiplayerPopupPresenter::PlayEndAsync(CancellationToken token) {
  _multimediaController.Play(AudioSoundParams::LettersFlip, VibrationPattern::Failure);
  co_await AtMost(kLongestFlip, _context->PhrasePresenter()->PlayFlipLettersAnimationAsync(token), token);
  _multimediaController.Play(AudioSoundParams::LevelLettersOpened, VibrationPattern::RigidImpact);
  co_await engine::Delay(kSecondsBeforeTitles, token);
  PopupView()->PlayTransitionAnimationState();
}

Task<> GameplayMultiplayerPopupPresenter::GoOn(game::Route popup, RouteParameters parameters, RouteParameters ofLobby,
                                               CancellationToken token) {
  NavigationOptions options(std::move(parameters));
  const bool isOpen = co_await _navigation.Navigate(popup, options.KeepMemory());
  if (!isOpen && !token.stop_requested())
    co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene, std::move(ofLobby));
}

void GameplayMultiplayerPopupPresenter::OnFocusLostExceeded() {
  // It is won or lost, though its last letters may still be seen to open.
  if (_options.gameSession->State() == MultiplayerGameSessionState::LevelCompleted) return;
  _subscriptions.clear();  // no result follows
  EndRounds();
  ClosePause();
  _focusTracker.EndTracking();
  _roundController->StopRoundSequence();
  SendLevelOver(MultiplayerLevelOverReason::ForceExit);
  GoOn(NavigationRoutes::DuelEarlyTerminationPopup, {}, {}, _open.get_token()).Forget();
}

void GameplayMultiplayerPopupPresenter::EndRounds() { _rounds.request_stop(); }

Task<> GameplayMultiplayerPopupPresenter::BeforeClose() {
  EndRounds();
  _open.request_stop();
  return CompletedTask();
}

Task<> GameplayMultiplayerPopupPresenter::OnClose() {
  EndRounds();
  _open.request_stop();
  co_await PopupPresenter::OnClose();
  _subscriptions.clear();
  _context->Dispose();
  if (_roundController) _roundController->Dispose();
  _focusTracker.Dispose();
}

}  // namespace game
