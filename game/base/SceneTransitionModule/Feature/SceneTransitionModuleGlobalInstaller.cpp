#include "game/base/SceneTransitionModule/Feature/SceneTransitionModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Feature/SceneLoadingPopupPresenter.h"
#include "game/base/SceneTransitionModule/Feature/SceneTransitionService.h"

namespace game {
namespace {

// Holds the place of a scene between the old one and the new.
class SceneLoadingPresenter final : public NavigationRoutePresenter {};

}  // namespace

void SceneTransitionModuleInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<SceneLoadingPopupPresenter>().AsTransient();
  module.Bind<SceneLoadingPresenter>().AsTransient();
}

void SceneTransitionModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  project.Bind<ISceneTransitionService>().To<SceneTransitionService>().AsSingle().NonLazy();
  BindRoute<SceneLoadingPresenter>(project, NavigationRoutes::LoadingScene, SubContainerInstanceGetter());
  BindRoute<SceneLoadingPopupPresenter>(project, NavigationRoutes::LoadingScenePopup, SubContainerInstanceGetter());
}

}  // namespace game
