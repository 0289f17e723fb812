#pragma once

#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/NavigationModule/Feature/Navigation.h"
#include "game/base/NavigationModule/Feature/PopupsViewsSpawner.h"

namespace game {

struct NavigationModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "NavigationModule");
    module.Share<INavigation, engine::IDisposable>().To<Navigation>().AsSingle();
    module.Share<IPopupsViewsSpawner>().To<PopupsViewsSpawner>().AsSingle();
  }
};

}  // namespace game
