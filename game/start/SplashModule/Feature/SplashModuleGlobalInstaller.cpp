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

void SplashModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "SplashModule");
  BindScreen<LobbyLoaderPresenter>(module, NavigationRoutes::LobbyLoading);
  module.Share<EntryPointProvider, engine::IInitializable, engine::IDisposable>().To<EntryPointProvider>().AsSingle();
  module.Share<LaunchEventTrackingService, engine::IInitializable, engine::IDisposable>()
      .To<LaunchEventTrackingService>()
      .AsSingle();
  CreateSaveConverterConfig(project)
      .WithId(SaveConverterCommand::kSetId)
      .WithSaveConverter<PlayerProfileConverter118>()
      .Bind();

  module.Bind<LaunchEventEvaluator>().AsSingle();
  module.Container().Install<InitializeCommandInstaller>();
  module.Bind<ILocalizationProvider>().To<LocalizationProvider>().AsSingle();
  module.Bind<SegmentAnalytics>().AsSingle();
  module.Bind<StoreStart>().AsSingle();
  BindSettings<OutsideServicesSettings>(module.Container(), "OutsideServices");
}

}  // namespace game
