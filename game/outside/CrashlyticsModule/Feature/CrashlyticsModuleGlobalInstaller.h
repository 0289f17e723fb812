/*
 * Binds the crash report platform, its manager and the service that records opened windows, each
 * as a single instance.
 */
#pragma once

#include "engine/core/Container.h"
#include "engine/platform/CrashReportsStandIn.h"
#include "game/outside/CrashlyticsModule/Feature/CrashReportingService.h"
#include "game/outside/CrashlyticsModule/Feature/CrashlyticsManager.h"

namespace game {

struct CrashlyticsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::ICrashReports>().To<engine::CrashReportsStandIn>().AsSingle();
    project.Bind<ICrashlyticsManager>().To<CrashlyticsManager>().AsSingle();
    // Bound by its lifecycle interfaces alone, as it works through its navigation subscription.
    project.Bind<engine::IInitializable, engine::IDisposable>().To<CrashReportingService>().AsSingle();
  }
};

}  // namespace game
