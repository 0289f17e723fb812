#include "game/start/AppUpdateModule/Feature/AppUpdateModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/start/AppUpdateModule/Feature/UpdatePopupPresenters.h"
#include "game/start/AppUpdateModule/Feature/VersionUpdateController.h"

namespace game {

void AppUpdateModuleInstaller::InstallBindings(engine::Container& module) const {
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
