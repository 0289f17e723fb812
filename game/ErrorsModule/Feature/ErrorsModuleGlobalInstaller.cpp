/*
 * Sets up three error popups in two steps: their presenters are bound in the module's container,
 * and each is then tied to a navigation route in the project container. The routes get a getter
 * for the module's container, which links the two sides.
 */
#include "game/ErrorsModule/Feature/ErrorsModuleGlobalInstaller.h"

#include "game/ErrorsModule/Feature/ConnectionLostInternetClosablePopupPresenter.h"
#include "game/ErrorsModule/Feature/ErrorPopupPresenter.h"
#include "game/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/NavigationModule/Infrastructure/RouteBinding.h"

namespace game {

void ErrorsModuleInstaller::InstallBindings(engine::Container& module) const {
  // Transient, so each resolve makes a new presenter and nothing kept from one showing carries
  // over to the next.
  module.Bind<ErrorPopupPresenter>().AsTransient();
  module.Bind<ConnectionLostInternetPopupPresenter>().AsTransient();
  module.Bind<ConnectionLostInternetClosablePopupPresenter>().AsTransient();
}

void ErrorsModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  // The presenter type named for a route has to be bound in the module as well.
  BindRoute<ErrorPopupPresenter>(project, NavigationRoutes::ErrorPopup, SubContainerInstanceGetter());
  BindRoute<ConnectionLostInternetPopupPresenter>(project, NavigationRoutes::ConnectionLostInternetPopupPresenter,
                                                  SubContainerInstanceGetter());
  BindRoute<ConnectionLostInternetClosablePopupPresenter>(
      project, NavigationRoutes::ConnectionLostInternetClosablePopupPresenter, SubContainerInstanceGetter());
}

}  // namespace game
