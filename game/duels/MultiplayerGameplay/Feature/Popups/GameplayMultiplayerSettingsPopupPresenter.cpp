#include "game/duels/MultiplayerGameplay/Feature/Popups/GameplayMultiplayerSettingsPopupPresenter.h"

#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/shop/AdMediatorModule/Infrastructure/InterstitialBreak.h"

namespace game {

void GameplayMultiplayerSettingsPopupPresenter::Prepare(GameplaySettingsPopupView& view) {
  SettingsPopup::Prepare(view);
  view.HideRestartAndGuide();
  SendPausePopupShownEvent();
  for (const auto& button : {view.continueButton, view.closeButton}) OnTap(button, [this] { Continue(); });
  OnTap(view.supportButton, [this] { _supportRequestSender.SendSupportRequest("pause popup"); });
  OnTap(view.backToLobbyButton, [this] { ReturnToLobby().Forget(); });
}

void GameplayMultiplayerSettingsPopupPresenter::Continue() {
  if (_isOnWay) return;  // who leaves has given the duel up already
  RestoreMusic();
  Close();
}

void GameplayMultiplayerSettingsPopupPresenter::SendPausePopupShownEvent() {
  AnalyticsParameters parameters;
  _activeLevelAnalytics.AddActiveLevelParameters(parameters);
  _analytics.SendEvent("pause popup shown", parameters);
}

void GameplayMultiplayerSettingsPopupPresenter::SendExit() {
  const SettingPopupOptions duel = Parameter(kSettingPopupOptions);
  _duelAnalytics.SendLevelOverEvent(*duel.level, *duel.mainPlayerProfile, *duel.opponentProfile,
                                    MultiplayerLevelOverReason::Exit);
}

bool GameplayMultiplayerSettingsPopupPresenter::IsSolved() const {
  return IsAllLettersCompleted(*Parameter(kSettingPopupOptions).level);
}

Task<> GameplayMultiplayerSettingsPopupPresenter::ReturnToLobby() {
  const Turn turn(_isOnWay);
  if (!turn || IsSolved()) co_return;
  _focusTracker.EndTracking();
  MultimediaController().StopMusic(MusicContext::Multiplayer);
  SendExit();
  PopupView()->Owner().SetActive(false);  // it lies above what may be offered before the ad
  co_await TakeInterstitialBreak(_gameplayAdManager, AdPlacementTrigger::MultiplayerPauseToLobby, OpenToken());
  if (IsSolved()) co_return;
  Parameter(kSettingPopupOptions).rounds.request_stop();  // or the last letter could fall while the lobby opens
  PopupView()->Owner().SetActive(true);
  co_await _sceneTransitionService.Navigate(NavigationRoutes::LobbyScene);
}

}  // namespace game
