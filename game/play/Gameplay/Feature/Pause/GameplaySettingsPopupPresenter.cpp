/*
 * Runs the pause popup: it connects the buttons, and each leads to going on, to a support request
 * or the guide, or to a way out of the level. Restart and lobby both go through Take, which lets
 * only one of them run at a time, as either may wait for an ad. Restart also needs a second tap,
 * remembered in a model that outlives this popup and is cleared on close.
 */
#include "game/play/Gameplay/Feature/Pause/GameplaySettingsPopupPresenter.h"

#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/LevelTypeExtensions.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {

void GameplaySettingsPopupPresenter::Prepare(GameplaySettingsPopupView& view) {
  SettingsPopup::Prepare(view);
  _gameplayAnalytics.SendPausePopupShownEvent();
  for (const auto& button : {view.continueButton, view.closeButton}) OnTap(button, [this] { Continue(); });
  OnTap(view.gameGuideButton, [this] {
    Navigation().Navigate(NavigationRoutes::GameplayGuidePopup, NavigationOptions().KeepMemory()).Forget();
  });
  OnTap(view.supportButton, [this] { _supportRequestSender.SendSupportRequest("pause popup"); });
  OnTap(view.backToLobbyButton, [this] { Take(&GameplaySettingsPopupPresenter::ReturnToLobby).Forget(); });
  // Whatever follows concerns the restart button and its hint, so handlers for other buttons
  // belong above this line.
  if (!view.restartButton) return;
  OnTap(view.restartButton, [this] { OnRestartTap(); });
  // Hiding the hint leaves the restart flag set, so the next tap on restart goes through even when
  // the hint is gone.
  UntilClose(
      view.interactiveHintView->HintInteracted.Subscribe([this] { PopupView()->interactiveHintView->HideHint(); }));
}

void GameplaySettingsPopupPresenter::Continue() {
  // An ad may have held up the way to the lobby, which begins with silence.
  MultimediaController().PlayMusic(ToMusicContext(LevelType()));
  RestoreMusic();
  Close();
}

void GameplaySettingsPopupPresenter::OnRestartTap() {
  // The exchange returns the old value and sets the flag: the first tap gets false and shows the
  // hint, the second gets true and restarts.
  if (std::exchange(_gameplaySettingsPopupModel.hasRestartButtonBeenClicked, true)) {
    Take(&GameplaySettingsPopupPresenter::RestartLevel).Forget();
    return;
  }
  Services().feedback.Play(AudioSoundParams::HintToggle, VibrationPattern::SoftImpact);
  PopupView()->interactiveHintView->ShowHint();
}

Task<> GameplaySettingsPopupPresenter::Take(Way way) {
  // The turn lives as long as this coroutine, so it covers the ad as well; a tap that gets no turn
  // does nothing.
  const Turn turn(_isOnWay);
  if (turn) co_await (this->*way)();
}

Task<> GameplaySettingsPopupPresenter::RestartLevel() {
  RestoreMusic();
  _gameplayAnalytics.SendLevelOverEvent(*Parameter(kLevelParameter), LevelOverReason::RestartPause);
  _restartLevelService.Restart(LevelType());
  co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::PauseRestart, OpenToken());
  Close();
}

Task<> GameplaySettingsPopupPresenter::ReturnToLobby() {
  // Silences the level before the ad; Continue starts the same music context again if the player
  // stays after all.
  MultimediaController().StopMusic(ToMusicContext(LevelType()));
  co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::PauseToLobby, OpenToken());
  co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene);
}

Task<> GameplaySettingsPopupPresenter::OnClose() {
  // Clears the flag, so that the next pause popup explains the restart again before doing it.
  _gameplaySettingsPopupModel = {};
  return SettingsPopup::OnClose();
}

}  // namespace game
