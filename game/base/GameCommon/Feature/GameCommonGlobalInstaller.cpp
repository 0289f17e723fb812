#include "game/base/GameCommon/Feature/GameCommonGlobalInstaller.h"

#include "game/base/Core/Infrastructure/GameObjectFactory.h"
#include "game/base/Core/Infrastructure/ResourcesAssetProvider.h"
#include "game/base/GameCommon/Feature/ConfigsProxyResolver.h"
#include "game/base/GameCommon/Feature/CrashReportingService.h"
#include "game/base/GameCommon/Feature/DisposablesCollector.h"
#include "game/base/GameCommon/Feature/DlcProfileManager.h"
#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/base/GameCommon/Feature/InternetConnectionChecker.h"
#include "game/base/GameCommon/Feature/MultimediaController.h"
#include "game/base/GameCommon/Feature/MultithreadedTaskQueueProcessor.h"
#include "game/base/GameCommon/Feature/PlaytimeAnalyticsService.h"
#include "game/base/GameCommon/Feature/SceneLoader.h"
#include "game/base/GameCommon/Feature/ScreenLockController.h"
#include "game/base/GameCommon/Feature/StoryEventMusicGroupProvider.h"
#include "game/base/GameCommon/Feature/TelemetryEventSenderServiceWrapper.h"
#include "game/base/GameCommon/Feature/UserActivityService.h"
#include "game/base/GameCommon/Feature/WeightedSelectionService.h"

namespace game {
namespace {

template <class StoryEventService>
void BindMusicGroup(engine::Container& module, MusicContext context) {
  module.Bind<IMusicContextRemoteGroupProvider>()
      .ToFactory([context](engine::Container& container) {
        return std::make_shared<StoryEventMusicGroupProvider>(context, container.Resolve<StoryEventService>());
      })
      .AsCached();
}

}  // namespace

void GameCommonInstaller::InstallBindings(engine::Container& module) const {
  module.Bind<ISceneLoader>().To<SceneLoader>().AsSingle();
  module.Bind<IUserActivityService>().To<UserActivityService>().AsSingle();
  module.Bind<IWeightedSelectionService>().To<WeightedSelectionService>().AsSingle();
  module.Bind<IConfigsProxyResolver>().To<ConfigsProxyResolver>().AsSingle();
  module.Bind<IScreenLockController>().To<ScreenLockController>().AsTransient();
  module.Bind<IGlobalStateManager>().To<GlobalStateManager>().AsSingle();
  module.Bind<IMultimediaController>().To<MultimediaController>().AsSingle();
  BindMusicGroup<IStoryEventService>(module, MusicContext::StoryEventAlbumPopup);
  BindMusicGroup<IStoryEventService>(module, MusicContext::StoryEventLevel);
  BindMusicGroup<IHolidayStoryEventService>(module, MusicContext::HolidayStoryEventAlbumPopup);
  BindMusicGroup<IHolidayStoryEventService>(module, MusicContext::HolidayStoryEventLevel);
}

void GameCommonGlobalInstaller::InstallBindings(engine::Container& project) {
  GlobalInstallerBase::InstallBindings(project);
  BindFromResolveGetter<ISceneLoader>(project).AsSingle();
  BindFromResolveGetter<IUserActivityService>(project).AsSingle();
  BindFromResolveGetter<IWeightedSelectionService>(project).AsSingle();
  BindFromResolveGetter<IConfigsProxyResolver>(project).AsSingle();
  project.Bind<IAssetProvider>().To<ResourcesAssetProvider>().AsSingle();
  project.Bind<IGameObjectFactory>().To<GameObjectFactory>().AsSingle();
  project.Bind<ITelemetryEventSenderServiceWrapper>().To<TelemetryEventSenderServiceWrapper>().AsSingle();
  project.Bind<IInternetConnectionChecker>().To<InternetConnectionChecker>().AsSingle();
  project.Bind<IPlaytimeAnalyticsService, engine::IDisposable>().To<PlaytimeAnalyticsService>().AsSingle();
  BindFromResolveGetter<IGlobalStateManager>(project).AsSingle();
  BindFromResolveGetter<IMultimediaController>(project).AsSingle();
  BindFromResolveGetter<IScreenLockController>(project).AsTransient();
  project.Bind<IMultithreadedTaskQueueProcessor>().To<MultithreadedTaskQueueProcessor>().AsTransient();
  project.Bind<engine::IInitializable, engine::IDisposable>().To<CrashReportingService>().AsSingle();
  project.Bind<engine::IInitializable>().To<DlcProfileManager>().AsSingle();
  project.Bind<IDisposablesCollector, engine::IDisposable>().To<DisposablesCollector>().AsSingle();
}

}  // namespace game
