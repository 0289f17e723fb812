#pragma once

#include "engine/core/Container.h"
#include "game/outside/GameTimeMonitorModule/Feature/PlaytimeAnalyticsService.h"

namespace game {

struct GameTimeMonitorModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IPlaytimeAnalyticsService, engine::IDisposable>().To<PlaytimeAnalyticsService>().AsSingle();
  }
};

}  // namespace game
