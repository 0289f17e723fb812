#pragma once

#include "game/outside/GeneralAnalyticsModule/Feature/GiftActivityAnalytics.h"
#include "game/outside/GeneralAnalyticsModule/Feature/SessionIdAnalytics.h"

namespace game {

struct GeneralAnalyticsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IGiftActivityAnalytics>().To<GiftActivityAnalytics>().AsSingle();
    project.Bind<ISessionIdAnalytics, engine::IInitializable, engine::IDisposable>()
        .To<SessionIdAnalytics>()
        .AsSingle();
  }
};

}  // namespace game
