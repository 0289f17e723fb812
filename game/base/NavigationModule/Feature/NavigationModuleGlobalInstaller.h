#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/base/NavigationModule/Feature/Navigation.h"
#include "game/base/NavigationModule/Feature/PopupsViewsSpawner.h"

namespace game {

struct NavigationModuleInstaller {
  void InstallBindings(engine::Container& module) const {
    module.Bind<INavigation, engine::IDisposable>().To<Navigation>().AsCached();
  }
};

class NavigationModuleGlobalInstaller final : public GlobalInstallerBase<NavigationModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    BindFromResolveGetter<INavigation, engine::IDisposable>(project).AsSingle();
    project.Bind<IPopupsViewsSpawner>().To<PopupsViewsSpawner>().AsCached();
  }

 protected:
  std::string SubContainerName() const override { return "Navigation subcontainer"; }
};

}  // namespace game
