#pragma once

#include "engine/core/Container.h"
#include "game/outside/CustomDataTrackerModule/Feature/TelemetryEventSenderServiceWrapper.h"

namespace game {

struct CustomDataTrackerModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<ITelemetryEventSenderServiceWrapper>().To<TelemetryEventSenderServiceWrapper>().AsSingle();
  }
};

}  // namespace game
