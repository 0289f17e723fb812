#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/ISceneLoader.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyAnalytics.h"

namespace game {

// Enters the lobby, whose popup has all its life. At the start of the game nobody else has loaded the scene.
class LobbyPresenter final : public NavigationRoutePresenter {
 public:
  LobbyPresenter(INavigation& navigation, IGlobalStateManager& globalStateManager, ISceneLoader& sceneLoader,
                 ILevelProgressManager& levelProgressManager, ILobbyAnalytics& lobbyAnalytics)
      : _navigation(navigation),
        _globalStateManager(globalStateManager),
        _sceneLoader(sceneLoader),
        _levelProgressManager(levelProgressManager),
        _lobbyAnalytics(lobbyAnalytics) {}

 protected:
  Task<> AfterInit() override;

 private:
  INavigation& _navigation;
  IGlobalStateManager& _globalStateManager;
  ISceneLoader& _sceneLoader;
  ILevelProgressManager& _levelProgressManager;
  ILobbyAnalytics& _lobbyAnalytics;
};

}  // namespace game
