/*
 * Binds the analytics service and the adapter in front of it, each as a single instance, so that
 * all users share one initialised state.
 */
#pragma once

#include "engine/platform/AppAnalyticsStandIn.h"
#include "game/outside/FirebaseAnalyticsModule/Feature/FirebaseAnalyticsAdapter.h"

namespace game {

struct FirebaseAnalyticsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    // The adapter knows only the interface, so another implementation needs a change just here.
    project.Bind<engine::IAppAnalytics>().To<engine::AppAnalyticsStandIn>().AsSingle();
    project.Bind<IFirebaseAnalyticsAdapter>().To<FirebaseAnalyticsAdapter>().AsSingle();
  }
};

}  // namespace game
