#include "game/start/SplashModule/Feature/SplashModuleGlobalInstaller.h"

#include "content/LocalizationCollection.pb.h"
#include "game/base/Core/Infrastructure/Settings.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/start/SplashModule/Feature/ContentCommands.h"
#include "game/start/SplashModule/Feature/EntryPointProvider.h"
#include "game/start/SplashModule/Feature/InitializeCommandInstaller.h"
#include "game/start/SplashModule/Feature/LaunchEventTrackingService.h"
#include "game/start/SplashModule/Feature/LobbyLoaderPresenter.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "game/start/SplashModule/Feature/OutsideServicesSettings.h"
#include "game/start/SplashModule/Feature/PlayerProfileConverter118.h"
#include "game/start/SplashModule/Feature/ProfileCommands.h"
#include "game/start/SplashModule/Feature/SegmentAnalytics.h"

namespace game {

void SplashModuleInstaller::InstallBindings(engine::Container& module) const {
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
  BindFromResolveGetter<EntryPointProvider, engine::IInitializable, engine::IDisposable>(project).AsSingle().NonLazy();
  BindFromResolveGetter<LaunchEventTrackingService, engine::IInitializable, engine::IDisposable>(project)
      .AsSingle()
      .NonLazy();
  CreateSaveConverterConfig(project)
      .WithId(SaveConverterCommand::kSetId)
      .WithSaveConverter<PlayerProfileConverter118>()
      .Bind();
  GlobalInstallerBase::InstallBindings(project);
}

}  // namespace game
