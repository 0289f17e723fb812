#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/lobby/Lobby/Feature/Actions/LevelActionExecutor.h"
#include "game/lobby/Lobby/Feature/Screen/LobbyContext.h"
#include "game/lobby/Lobby/Feature/Tutorials/LobbyTutorialTriggers.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"

namespace game {

// The lobby from one game to the next: shows what the last one changed, and leads into the next.
class JourneyPopupPresenter final : public PopupPresenter<JourneyPopupView>, public IGameStateObserver {
 public:
  JourneyPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner, std::shared_ptr<LobbyContext> lobbyContext,
                        std::shared_ptr<LevelActionExecutor> levelActionExecutor,
                        std::shared_ptr<LobbyTutorialTriggers> tutorialTriggers,
                        ILobbyActionService& lobbyActionService, IGlobalStateManager& globalStateManager,
                        IMultimediaController& multimediaController, INavigation& navigation,
                        ISceneTransitionService& sceneTransitionService, IGameplayAdManager& gameplayAdManager,
                        IDeferredPurchasesService& deferredPurchasesService);

  void OnGameStateChanged(GameState newState) override;

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/JourneyPopupLobby"; }
  Task<> AfterInit() override;
  Task<> OnClose() override;

 private:
  void Subscribe();
  Task<> ExecuteQueue(GameResultData gameResult);
  // The first call counts: the player may be quick.
  Task<> ProceedToGameplay(game::Route targetScene, bool showAd, bool isPaidEntry);
  void OpenSettings();

  const std::shared_ptr<LobbyContext> _lobbyContext;
  const std::shared_ptr<LevelActionExecutor> _levelActionExecutor;
  const std::shared_ptr<LobbyTutorialTriggers> _tutorialTriggers;
  ILobbyActionService& _lobbyActionService;
  IGlobalStateManager& _globalStateManager;
  IMultimediaController& _multimediaController;
  INavigation& _navigation;
  ISceneTransitionService& _sceneTransitionService;
  IGameplayAdManager& _gameplayAdManager;
  IDeferredPurchasesService& _deferredPurchasesService;

  CancellationTokenSource _open;
  CancellationTokenSource _queue;  // ends with the lobby, and already when the player goes on to a game
  std::vector<Subscription> _subscriptions;
  bool _isProceedingToGameplay = false;
};

}  // namespace game
