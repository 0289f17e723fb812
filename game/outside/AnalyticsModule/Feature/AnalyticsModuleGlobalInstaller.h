/*
 * Binds the product analytics platform and the two analytics services, each as a single instance
 * under its interface. AppsFlyerAnalytics also takes an engine::IAttribution, which none of these
 * bindings supplies.
 */
#pragma once

#include "engine/core/Container.h"
#include "engine/platform/ProductAnalyticsStandIn.h"
#include "game/outside/AnalyticsModule/Feature/Analytics.h"
#include "game/outside/AnalyticsModule/Feature/AppsFlyerAnalytics.h"

namespace game {

struct AnalyticsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::IProductAnalytics>().To<engine::ProductAnalyticsStandIn>().AsSingle();
    project.Bind<IAnalytics>().To<Analytics>().AsSingle();
    project.Bind<IAppsFlyerAnalytics>().To<AppsFlyerAnalytics>().AsSingle();
  }
};

}  // namespace game
