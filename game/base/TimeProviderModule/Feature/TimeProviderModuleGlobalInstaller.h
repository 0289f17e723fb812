#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/base/TimeProviderModule/Feature/LocalDateTimeProvider.h"
#include "game/base/TimeProviderModule/Feature/TimeProviderSwitcher.h"

namespace game {

class TimeProviderModuleGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<ILocalDateTimeProvider>().To<LocalDateTimeProvider>().AsSingle();
    project.Bind<ITimeProviderSwitcher>().To<TimeProviderSwitcher>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "TimeProviderModule"; }
};

}  // namespace game
