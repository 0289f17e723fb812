/*
 * Registers the project-wide helpers: debug mode, time, application events and the web server
 * settings. It also sets the loop's target rate.
 */
#include "game/base/Helpers/Feature/HelpersGlobalInstaller.h"

#include "engine/core/Loop.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/Helpers/Feature/AndroidDebugMode.h"
#include "game/base/Helpers/Feature/ApplicationEventsProvider.h"
#include "game/base/Helpers/Feature/UnbiasedTime.h"

namespace game {

void HelpersGlobalInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<IDebugMode>().To<AndroidDebugMode>().AsSingle().NonLazy();
  // Its constructor takes the events provider and the WebServers, both bound below.
  project.Bind<IUnbiasedTime>().To<UnbiasedTime>().AsCached();
  // One binding for both interfaces, so that the object initialized is the one others subscribe
  // to.
  project.Bind<IApplicationEventsProvider, engine::IInitializable>().To<ApplicationEventsProvider>().AsCached();
  BindSettings<WebServers>(project, "WebServers");
  Loop::SetTargetRate(60);
}

}  // namespace game
