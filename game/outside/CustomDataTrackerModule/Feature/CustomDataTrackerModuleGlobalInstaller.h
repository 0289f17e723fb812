/*
 * Binds the parts of telemetry as single instances: the collector of events, the scheduler that
 * sends them in batches, and the sender wrapper. The collector must be shared, as events put into
 * another instance would not reach the scheduler.
 */
#pragma once

#include "game/outside/CustomDataTrackerModule/Feature/TelemetryEventSchedulerService.h"
#include "game/outside/CustomDataTrackerModule/Feature/TelemetryEventSenderServiceWrapper.h"
#include "game/outside/CustomDataTrackerModule/Feature/UserEventBatchCollector.h"

namespace game {

struct CustomDataTrackerModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IUserEventBatchCollector>().To<UserEventBatchCollector>().AsSingle();
    project.Bind<ITelemetryEventSchedulerService, engine::IDisposable>()
        .To<TelemetryEventSchedulerService>()
        .AsSingle();
    project.Bind<ITelemetryEventSenderServiceWrapper>().To<TelemetryEventSenderServiceWrapper>().AsSingle();
  }
};

}  // namespace game
