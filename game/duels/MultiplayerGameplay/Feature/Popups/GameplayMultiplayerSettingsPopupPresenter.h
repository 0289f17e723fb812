#pragma once

#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerFocusTracker.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerGameplayAnalytics.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelAnalytics.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingsPopupView.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// The pause of a duel, which goes on behind it: when that is over, it closes this popup.
class GameplayMultiplayerSettingsPopupPresenter final : public SettingsPopup<GameplaySettingsPopupView> {
 public:
  GameplayMultiplayerSettingsPopupPresenter(
      PopupServices& services, IUserProfileSettings& userProfileSettings, IMultimediaController& multimediaController,
      ISceneTransitionService& sceneTransitionService, IGameplayAdManager& gameplayAdManager, IAnalytics& analytics,
      IActiveLevelAnalytics& activeLevelAnalytics, IMultiplayerGameplayAnalytics& duelAnalytics,
      IMultiplayerFocusTracker& focusTracker, ISupportRequestSender& supportRequestSender)
      : SettingsPopup(services, {"Popups/GameplaySettingsPopup"}, userProfileSettings, multimediaController),
        _sceneTransitionService(sceneTransitionService),
        _gameplayAdManager(gameplayAdManager),
        _analytics(analytics),
        _activeLevelAnalytics(activeLevelAnalytics),
        _duelAnalytics(duelAnalytics),
        _focusTracker(focusTracker),
        _supportRequestSender(supportRequestSender) {}

 protected:
  void Prepare(GameplaySettingsPopupView& view) override;

 private:
  void Continue();
  void SendPausePopupShownEvent();
  void SendExit();
  // Then the last letters are still seen to open, before the result comes and closes this popup.
  bool IsSolved() const;
  // Gives the duel up, once. An ad may run on the way; if the duel is over meanwhile, its result comes instead.
  Task<> ReturnToLobby();

  ISceneTransitionService& _sceneTransitionService;
  IGameplayAdManager& _gameplayAdManager;
  IAnalytics& _analytics;
  IActiveLevelAnalytics& _activeLevelAnalytics;
  IMultiplayerGameplayAnalytics& _duelAnalytics;
  IMultiplayerFocusTracker& _focusTracker;
  ISupportRequestSender& _supportRequestSender;
  bool _isOnWay = false;
};

}  // namespace game
