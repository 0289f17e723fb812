#pragma once

#include "game/base/GameCommon/Infrastructure/GameState.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

// How the game changes to a scene.
struct SceneTransitionConfig {
  Route sceneRoute;
  std::string sceneName = {};                     // of the engine's scene
  std::optional<GameState> sceneGameState = {};   // once the scene is in play
  std::optional<GameState> sourceGameState = {};  // serves this state only; without it, all others
  std::optional<GameMode> sceneGameMode = {};     // the mode stays where there is none
  Route loadingPopupRoute = NavigationRoutes::LoadingScenePopup;
  std::string compositeCommandId = {};  // runs once the scene is loaded
};

// Declares a transition in the installer of the module that owns the scene:
//   CreateSceneTransitionTo(project, NavigationRoutes::LobbyScene)
//       .WithSceneName(SceneConstants::LobbyScene)
//       .WithSceneGameState(GameState::Lobby)
//       .Bind();
class SceneTransitionConfigBuilder {
 public:
  SceneTransitionConfigBuilder(engine::Container& container, Route sceneRoute)
      : _container(container), _config{std::move(sceneRoute)} {}

  SceneTransitionConfigBuilder& WithSceneName(std::string sceneName) {
    _config.sceneName = std::move(sceneName);
    return *this;
  }
  SceneTransitionConfigBuilder& WithSceneGameState(GameState sceneGameState) {
    _config.sceneGameState = sceneGameState;
    return *this;
  }
  SceneTransitionConfigBuilder& FromGameState(GameState sourceGameState) {
    _config.sourceGameState = sourceGameState;
    return *this;
  }
  SceneTransitionConfigBuilder& WithLoadingPopupRoute(Route loadingPopupRoute) {
    _config.loadingPopupRoute = std::move(loadingPopupRoute);
    return *this;
  }
  SceneTransitionConfigBuilder& WithSceneGameMode(GameMode sceneGameMode) {
    _config.sceneGameMode = sceneGameMode;
    return *this;
  }
  SceneTransitionConfigBuilder& WithCompositeCommandId(std::string compositeCommandId) {
    _config.compositeCommandId = std::move(compositeCommandId);
    return *this;
  }

  // Throws where the scene's name or its game state is missing.
  void Bind() const {
    if (_config.sceneName.empty()) throw std::invalid_argument("SceneName");
    if (!_config.sceneGameState) throw std::invalid_argument("SceneGameState");
    _container.Bind<SceneTransitionConfig>().ToInstance(std::make_shared<SceneTransitionConfig>(_config));
  }

 private:
  engine::Container& _container;
  SceneTransitionConfig _config;
};

inline SceneTransitionConfigBuilder CreateSceneTransitionTo(engine::Container& container, Route sceneRoute) {
  return {container, std::move(sceneRoute)};
}

}  // namespace game
