#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"
#include "game/play/Gameplay/Infrastructure/GameSessionModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayAnalytics.h"
#include "game/play/Gameplay/Infrastructure/IGameplayContext.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/play/Gameplay/Infrastructure/IWinPopupRouteResolver.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"

namespace game {

// Plays the sessions of a level one after another, and ends it as won, given up or lost.
class GameplayPopupPresenter final : public PopupPresenter<GameplayPopupView>, public IGameplay {
 public:
  GameplayPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner, INavigation& navigation,
                         std::shared_ptr<IGameplayContext> gameplayContext, ITutorialManager& tutorialManager,
                         IMultimediaController& multimediaController,
                         IDeferredPurchasesService& deferredPurchasesService, IGlobalStateManager& globalStateManager,
                         ILevelManager& levelManager, IGameplayAnalytics& gameplayAnalytics,
                         ISceneTransitionService& sceneTransitionService, ITimeManagementService& timeManagementService,
                         IWinPopupRouteResolver& winPopupRouteResolver, IControlsService& controlsService,
                         IGameplayProvider& gameplayProvider);

  // The level in play.
  const std::shared_ptr<game::GameModel>& GameModel() const { return _gameModel; }
  void RestartGame(std::shared_ptr<game::GameModel> gameModel) override;

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/GameplayPopup"; }
  Task<> AfterInit() override;
  Task<> OnClose() override;

 private:
  void InitializeGameplay();
  Task<> StartGameLoop(CancellationToken token);
  // The introduction of a hard or star level that is entered for the first time.
  Task<> ShowLevelTypePopupAsync(CancellationToken token);
  void ProcessLevelCompleted();
  Task<> ProcessLevelCompletedPostActionsAsync(CancellationToken token);
  void ProcessRejectLevel();
  void ProcessLevelFailed();
  // Ends the waits of the run, and what its sessions hold.
  void EndGameLoop();

  game::LevelType LevelType() const { return _gameModel->LevelType(); }
  const std::shared_ptr<LevelModel>& Level() const { return _gameModel->gameSessions.front()->session->Level(); }
  void StopMusic();

  INavigation& _navigation;
  const std::shared_ptr<IGameplayContext> _gameplayContext;
  ITutorialManager& _tutorialManager;
  IMultimediaController& _multimediaController;
  IDeferredPurchasesService& _deferredPurchasesService;
  IGlobalStateManager& _globalStateManager;
  ILevelManager& _levelManager;
  IGameplayAnalytics& _gameplayAnalytics;
  ISceneTransitionService& _sceneTransitionService;
  ITimeManagementService& _timeManagementService;
  IWinPopupRouteResolver& _winPopupRouteResolver;
  IControlsService& _controlsService;
  IGameplayProvider& _gameplayProvider;

  std::shared_ptr<game::GameModel> _gameModel;
  std::optional<CancellationTokenSource> _gameplayCancellation;
  Subscription _registration;
  ControlsHandle _controlsContextHandle;
  ControlsHandle _controlsModeHandle;
};

}  // namespace game
