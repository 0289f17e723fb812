#pragma once

#include "engine/platform/ProductAnalyticsStandIn.h"
#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/outside/AnalyticsModule/Feature/Analytics.h"
#include "game/outside/AnalyticsModule/Feature/AppsFlyerAnalytics.h"

namespace game {

struct AnalyticsModuleInstaller {
  void InstallBindings(engine::Container& module) const { module.Bind<IAnalytics>().To<Analytics>().AsCached(); }
};

class AnalyticsModuleGlobalInstaller final : public GlobalInstallerBase<AnalyticsModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<engine::IProductAnalytics>().To<engine::ProductAnalyticsStandIn>().AsSingle();
    BindFromResolveGetter<IAnalytics>(project).AsSingle();
    project.Bind<IAppsFlyerAnalytics>().To<AppsFlyerAnalytics>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "AnalyticsModule"; }
};

}  // namespace game
