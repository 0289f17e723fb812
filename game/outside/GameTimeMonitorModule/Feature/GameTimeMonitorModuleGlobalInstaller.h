/*
 * Binds the services that measure play time, keep time records and notice a new day, each as a
 * single instance.
 */
#pragma once

#include "game/base/Core/Infrastructure/Module.h"
#include "game/outside/GameTimeMonitorModule/Feature/NewDayObserver.h"
#include "game/outside/GameTimeMonitorModule/Feature/PlaytimeAnalyticsService.h"
#include "game/outside/GameTimeMonitorModule/Feature/TimeManagementService.h"
#include "game/outside/GameTimeMonitorModule/Feature/TimeRecords.h"

namespace game {

struct GameTimeMonitorModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    Module module(project, "GameTimeMonitorModule");
    // Bound as its own class, since TimeManagementService asks for it by that type.
    module.Bind<GameTimeModel>().AsSingle();
    module.Share<ITimeManagementService, engine::IInitializable, engine::IDisposable>()
        .To<TimeManagementService>()
        .AsSingle();
    module.Share<ITimeRecords>().To<TimeRecords>().AsSingle();
    // Listed as IInitializable because its watch begins in Initialize, as does the focus
    // subscription of TimeManagementService. PlaytimeAnalyticsService lacks that interface: it
    // waits for StartTrackingPlaytime.
    module.Share<INewDayObserver, engine::IInitializable, engine::IDisposable>().To<NewDayObserver>().AsSingle();
    module.Share<IPlaytimeAnalyticsService, engine::IDisposable>().To<PlaytimeAnalyticsService>().AsSingle();
  }
};

}  // namespace game
