#include "game/base/Helpers/Feature/HelpersGlobalInstaller.h"

#include "engine/core/Loop.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/Helpers/Feature/AndroidDebugMode.h"
#include "game/base/Helpers/Feature/ApplicationEventsProvider.h"
#include "game/base/Helpers/Feature/UnbiasedTime.h"

namespace game {

void HelpersInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<IApplicationEventsProvider, engine::IInitializable>().To<ApplicationEventsProvider>().AsCached();
}

void HelpersGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  project.Bind<IDebugMode>().To<AndroidDebugMode>().AsSingle().NonLazy();
  project.Bind<IUnbiasedTime>().To<UnbiasedTime>().AsCached();
  BindFromResolveGetter<IApplicationEventsProvider, engine::IInitializable>(project).AsCached();
  BindSettings<WebServers>(project, "WebServers");
  engine::Loop::SetTargetRate(60);
}

}  // namespace game
