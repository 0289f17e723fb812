#pragma once

#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/LogServiceModule/Feature/DebugLogHandler.h"
#include "game/base/LogServiceModule/Feature/LogService.h"
#include "game/base/LogServiceModule/Feature/LogServiceInitializer.h"

namespace game {

// To be the first in the list of modules: what others log while they start goes through its filter.
struct LogServiceGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    BindSettings<LogServiceObject>(project, "LogServiceObject");
    project.Bind<engine::IInitializable>().To<LogServiceInitializer>().AsSingle();
    project.Bind<ILogHandler>().To<DebugLogHandler>().AsSingle();
    project.Bind<ILogService>().To<LogService>().AsSingle();
  }
};

}  // namespace game
