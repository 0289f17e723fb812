/*
 * Binds what a scene change needs: the service as a single instance, the scene route that stands
 * between two scenes, and the popup that covers the screen.
 */
#include "game/base/SceneTransitionModule/Feature/SceneTransitionModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Feature/SceneLoadingPopupPresenter.h"
#include "game/base/SceneTransitionModule/Feature/SceneTransitionService.h"

namespace game {
namespace {

// Holds the place of a scene between the old one and the new.
class SceneLoadingPresenter final : public NavigationRoutePresenter {};

}  // namespace

void SceneTransitionModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "SceneTransitionModule");
  // NonLazy, since the service hears of opened scenes only after its constructor has subscribed to
  // them.
  module.Share<ISceneTransitionService>().To<SceneTransitionService>().AsSingle().NonLazy();
  BindScreen<SceneLoadingPresenter>(module, NavigationRoutes::LoadingScene);
  BindScreen<SceneLoadingPopupPresenter>(module, NavigationRoutes::LoadingScenePopup);
}

}  // namespace game
