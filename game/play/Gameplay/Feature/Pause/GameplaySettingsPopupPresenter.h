#pragma once

#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingsPopupView.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/player/UserSettingsModule/Infrastructure/ISupportRequestSender.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// Remembers for all pause popups whether the player has asked for a restart since this one opened.
struct GameplaySettingsPopupModel {
  bool hasRestartButtonBeenClicked = false;
};

// The level rests. From here the player goes on, starts again or leaves, and reads how to play.
class GameplaySettingsPopupPresenter : public SettingsPopup<GameplaySettingsPopupView> {
 public:
  GameplaySettingsPopupPresenter(PopupServices& services, IUserProfileSettings& userProfileSettings,
                                 IMultimediaController& multimediaController,
                                 GameplaySettingsPopupModel& gameplaySettingsPopupModel,
                                 ISceneTransitionService& sceneTransitionService, IGameplayAdManager& gameplayAdManager,
                                 IGameplayAnalytics& gameplayAnalytics, ISupportRequestSender& supportRequestSender,
                                 IRestartLevelService& restartLevelService)
      : SettingsPopup(services, {"Popups/GameplaySettingsPopup"}, userProfileSettings, multimediaController),
        _gameplaySettingsPopupModel(gameplaySettingsPopupModel),
        _sceneTransitionService(sceneTransitionService),
        _gameplayAdManager(gameplayAdManager),
        _gameplayAnalytics(gameplayAnalytics),
        _supportRequestSender(supportRequestSender),
        _restartLevelService(restartLevelService) {}

 protected:
  void Prepare(GameplaySettingsPopupView& view) override;
  Task<> OnClose() override;

 private:
  using Way = Task<> (GameplaySettingsPopupPresenter::*)();

  void Continue();
  void OnRestartTap();
  // Goes one way out of the popup. An ad may run on it, and until it has ended or failed there is no other.
  Task<> Take(Way way);
  Task<> RestartLevel();
  Task<> ReturnToLobby();

  game::LevelType LevelType() const { return Parameter(kLevelParameter)->levelType; }

  GameplaySettingsPopupModel& _gameplaySettingsPopupModel;
  ISceneTransitionService& _sceneTransitionService;
  IGameplayAdManager& _gameplayAdManager;
  IGameplayAnalytics& _gameplayAnalytics;
  ISupportRequestSender& _supportRequestSender;
  IRestartLevelService& _restartLevelService;
  bool _isOnWay = false;
};

// The same in the first level, which can't be restarted.
class GameplayTutorialSettingsPopupPresenter final : public GameplaySettingsPopupPresenter {
 public:
  using GameplaySettingsPopupPresenter::GameplaySettingsPopupPresenter;

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/Tutorial/GameplayTutorialSettingsPopup"; }
};

}  // namespace game
