/*
 * Wires the splash module into two containers. The module's own container gets the presenter, the
 * services and the settings; the project's container gets the lobby loading route, the start and
 * end hooks of two of those services, and the converter for saves.
 */
#include "game/SplashModule/Feature/SplashModuleGlobalInstaller.h"

#include "content/LocalizationCollection.pb.h"
#include "game/Core/Infrastructure/Settings.h"
#include "game/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/SplashModule/Feature/ContentCommands.h"
#include "game/SplashModule/Feature/EntryPointProvider.h"
#include "game/SplashModule/Feature/InitializeCommandInstaller.h"
#include "game/SplashModule/Feature/LaunchEventTrackingService.h"
#include "game/SplashModule/Feature/LobbyLoaderPresenter.h"
#include "game/SplashModule/Feature/LocalizationProvider.h"
#include "game/SplashModule/Feature/OutsideServicesSettings.h"
#include "game/SplashModule/Feature/PlayerProfileConverter118.h"
#include "game/SplashModule/Feature/ProfileCommands.h"
#include "game/SplashModule/Feature/SegmentAnalytics.h"

namespace game {

void SplashModuleInstaller::InstallBindings(engine::Container& module) const {
  // Each request gets a new presenter, while the services below are shared.
  module.Bind<LobbyLoaderPresenter>().AsTransient();
  module.Bind<EntryPointProvider>().AsSingle();
  module.Bind<LaunchEventTrackingService>().AsSingle();
  module.Bind<ILaunchEventEvaluator>().To<LaunchEventEvaluator>().AsSingle();
  module.Install<InitializeCommandInstaller>();
  module.Bind<ILocalizationProvider>().To<LocalizationProvider>().AsSingle();
  module.Bind<ISegmentAnalytics>().To<SegmentAnalytics>().AsSingle();
  module.Bind<StoreStart>().AsSingle();
  BindSettings<OutsideServicesSettings>(module, "OutsideServices");
}

void SplashModuleGlobalInstaller::InstallBindings(engine::Container& project) {
  BindRoute<LobbyLoaderPresenter>(project, NavigationRoutes::LobbyLoading, SubContainerInstanceGetter());
  // The project sees the provider only through its two lifecycle interfaces. NonLazy has it
  // created although nobody asks for it; the tracking service below is bound the same way.
  BindFromResolveGetter<EntryPointProvider, engine::IInitializable, engine::IDisposable>(project).AsSingle().NonLazy();
  BindFromResolveGetter<LaunchEventTrackingService, engine::IInitializable, engine::IDisposable>(project)
      .AsSingle()
      .NonLazy();
  // SaveConverterCommand owns the id of this set, so the constant is used here and not a copy of
  // its value.
  CreateSaveConverterConfig(project)
      .WithId(SaveConverterCommand::kSetId)
      .WithSaveConverter<PlayerProfileConverter118>()
      .Bind();
  // This override hides the base's method, so without the call nothing that the base installs
  // would be bound.
  GlobalInstallerBase::InstallBindings(project);
}

}  // namespace game
