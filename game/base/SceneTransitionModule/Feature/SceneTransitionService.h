#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICompositeCommandFactory.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/ISceneLoader.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"

namespace game {

// Where the new scene cannot be shown, the one before it comes back; where that fails too, the player is told and tries
// again.
class SceneTransitionService final : public Object, public ISceneTransitionService {
 public:
  SceneTransitionService(INavigation& navigation, IGlobalStateManager& globalStateManager, ISceneLoader& sceneLoader,
                         ICompositeCommandFactory& compositeCommandFactory,
                         std::vector<SceneTransitionConfig*> configs);

  Task<> Navigate(Route sceneRoute, RouteParameters parameters) override;
  Task<> ReloadCurrentScene() override;

 private:
  // The declaration for the present state, or else the one for all states; null where there is neither.
  const SceneTransitionConfig* FindConfig(const Route& sceneRoute) const;
  Task<> LoadSceneAsync(const SceneTransitionConfig& config, const SceneTransitionConfig* before,
                        RouteParameters parameters);
  // Ends when the player wants to try again; false where not even that can be shown.
  Task<bool> TellOfFailure();
  // All that happens while the screen is covered. Yields why the scene is not there, or nothing.
  Task<std::exception_ptr> TryToShow(const SceneTransitionConfig& config, RouteParameters parameters);
  Task<> Show(const SceneTransitionConfig& config, RouteParameters parameters);

  INavigation& _navigation;
  IGlobalStateManager& _globalStateManager;
  ISceneLoader& _sceneLoader;
  ICompositeCommandFactory& _compositeCommandFactory;
  const std::vector<SceneTransitionConfig*> _configs;  // in the order of their declaration
  std::optional<Route> _currentSceneRoute;             // that was asked for, or has opened, last
  const Subscription _sceneOpened;
};

}  // namespace game
