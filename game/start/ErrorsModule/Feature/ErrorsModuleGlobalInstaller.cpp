#include "game/start/ErrorsModule/Feature/ErrorsModuleGlobalInstaller.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/start/ErrorsModule/Feature/ConnectionLostInternetClosablePopupPresenter.h"
#include "game/start/ErrorsModule/Feature/ErrorPopupPresenter.h"

namespace game {

void ErrorsModuleInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<ErrorPopupPresenter>().AsTransient();
  module.Bind<ConnectionLostInternetPopupPresenter>().AsTransient();
  module.Bind<ConnectionLostInternetClosablePopupPresenter>().AsTransient();
}

void ErrorsModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  BindRoute<ErrorPopupPresenter>(project, NavigationRoutes::ErrorPopup, SubContainerInstanceGetter());
  BindRoute<ConnectionLostInternetPopupPresenter>(project, NavigationRoutes::ConnectionLostInternetPopupPresenter,
                                                  SubContainerInstanceGetter());
  BindRoute<ConnectionLostInternetClosablePopupPresenter>(
      project, NavigationRoutes::ConnectionLostInternetClosablePopupPresenter, SubContainerInstanceGetter());
}

}  // namespace game
