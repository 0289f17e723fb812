#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"

namespace game {

// Changes the scene behind a loading popup.
class ISceneTransitionService {
 public:
  virtual ~ISceneTransitionService() = default;
  // Ends when the new scene is there; the parameters go to its presenter. Fails at once where the route is not
  // declared.
  virtual Task<> Navigate(Route sceneRoute, RouteParameters parameters = {}) = 0;
  // Enters the present scene again, without parameters.
  virtual Task<> ReloadCurrentScene() = 0;
};

}  // namespace game
