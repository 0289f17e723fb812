#pragma once

#include "game/StandIns/Feature/Services.h"

namespace game {

// Binds what stands in for the events and the outside services, in the project's container.
struct ServiceStandInsInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IStoryEventService>().To<stand_ins::NoEvent<IStoryEventService>>().AsSingle();
    project.Bind<IHolidayStoryEventService>().To<stand_ins::NoEvent<IHolidayStoryEventService>>().AsSingle();
    project.Bind<IRemoteAudioManager>().To<stand_ins::RemoteAudio>().AsSingle();
    project.Bind<IConsentService>().To<stand_ins::Consent>().AsSingle();
    project.Bind<ITelemetryEventSchedulerService, IUserEventBatchCollector>().To<stand_ins::Telemetry>().AsSingle();
  }
};

}  // namespace game
