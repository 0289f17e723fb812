/*
 * Binds the update popups and the version controller in the module's own container, then makes
 * them reachable from the project: the popups by their navigation routes, the controller by its
 * interface.
 */
#include "game/AppUpdateModule/Feature/AppUpdateModuleGlobalInstaller.h"

#include "game/AppUpdateModule/Feature/UpdatePopupPresenters.h"
#include "game/AppUpdateModule/Feature/VersionUpdateController.h"
#include "game/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/NavigationModule/Infrastructure/RouteBinding.h"

namespace game {

void AppUpdateModuleInstaller::InstallBindings(engine::Container& module) const {
  // Presenters are transient, so each request gets a new one, while the controller is a single
  // instance that its users share.
  module.Bind<ForceUpdatePopupPresenter>().AsTransient();
  module.Bind<SoftUpdateAppPopupPresenter>().AsTransient();
  module.Bind<IVersionUpdateController>().To<VersionUpdateController>().AsSingle();
}

void AppUpdateModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  BindRoute<ForceUpdatePopupPresenter>(project, NavigationRoutes::ForceUpdatePopup, SubContainerInstanceGetter());
  BindRoute<SoftUpdateAppPopupPresenter>(project, NavigationRoutes::UpdatePopup, SubContainerInstanceGetter());
  BindFromResolveGetter<IVersionUpdateController>(project).AsSingle();
  GlobalInstallerBase::InstallBindings(project);
}

}  // namespace game
