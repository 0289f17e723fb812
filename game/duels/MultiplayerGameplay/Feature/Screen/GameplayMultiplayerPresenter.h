#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IGameplayMultiplayerManager.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerFocusTracker.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IActiveLevelDataTracker.h"

namespace game {

// The scene of duels: the player chooses boosters, somebody sits down opposite, and they play.
class GameplayMultiplayerPresenter final : public NavigationRoutePresenter {
 public:
  GameplayMultiplayerPresenter(INavigation& navigation, ISceneTransitionService& sceneTransitionService,
                               IGameplayMultiplayerManager& manager,
                               IGameplayBoosterSelectionSessionService& boosterSelection,
                               IActiveLevelDataTracker& activeLevelDataTracker,
                               IMultiplayerAdFocusTrackerService& adFocusTracker)
      : _navigation(navigation),
        _sceneTransitionService(sceneTransitionService),
        _manager(manager),
        _boosterSelection(boosterSelection),
        _activeLevelDataTracker(activeLevelDataTracker),
        _adFocusTracker(adFocusTracker) {}

 protected:
  Task<> AfterInit() override;
  Task<> OnClose() override;

 private:
  // Where no duel comes about, this leads back to the lobby.
  Task<> ProcessBoosterSelectionAndStartGame(std::shared_ptr<ISynchronizedGameSession> session,
                                             CancellationToken token);
  Task<> BringTogether(std::shared_ptr<ISynchronizedGameSession> session, CancellationToken token);
  Task<> StartMultiplayerGame(std::shared_ptr<ISynchronizedGameSession> session,
                              Sides<std::shared_ptr<IMultiplayerSession>> sides, CancellationToken token);

  INavigation& _navigation;
  ISceneTransitionService& _sceneTransitionService;
  IGameplayMultiplayerManager& _manager;
  IGameplayBoosterSelectionSessionService& _boosterSelection;
  IActiveLevelDataTracker& _activeLevelDataTracker;
  IMultiplayerAdFocusTrackerService& _adFocusTracker;
  CancellationTokenSource _open;
  // What opens in the middle of a duel is there from its beginning on.
  std::vector<Asset<SceneObject>> _templates;
};

}  // namespace game
