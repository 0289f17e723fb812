#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/player/IDFA/Feature/IDFAPopup.h"
#include "game/player/IDFA/Feature/IDFAPopupProvider.h"

namespace game {

struct IDFAGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IIDFAPopupProvider>().To<IDFAPopupProvider>().AsSingle();
    BindScreen<IDFAPopupPresenter>(project, NavigationRoutes::IDFAPopup);
  }
};

}  // namespace game
