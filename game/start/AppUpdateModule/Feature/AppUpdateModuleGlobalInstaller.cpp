#include "game/start/AppUpdateModule/Feature/AppUpdateModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/start/AppUpdateModule/Feature/UpdatePopups.h"
#include "game/start/AppUpdateModule/Feature/VersionUpdateController.h"

namespace game {

void AppUpdateModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "AppUpdateModule");
  BindScreen<ForceUpdatePopupPresenter>(module, NavigationRoutes::ForceUpdatePopup);
  BindScreen<SoftUpdateAppPopupPresenter>(module, NavigationRoutes::UpdatePopup);
  module.Share<IVersionUpdateController>().To<VersionUpdateController>().AsSingle();
}

}  // namespace game
