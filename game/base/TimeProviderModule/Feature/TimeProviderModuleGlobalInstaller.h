#pragma once

#include "engine/core/Container.h"
#include "game/base/TimeProviderModule/Feature/LocalDateTimeProvider.h"
#include "game/base/TimeProviderModule/Feature/TimeProviderSwitcher.h"

namespace game {

struct TimeProviderModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ILocalDateTimeProvider>().To<LocalDateTimeProvider>().AsSingle();
    project.Bind<ITimeProviderSwitcher>().To<TimeProviderSwitcher>().AsSingle();
  }
};

}  // namespace game
