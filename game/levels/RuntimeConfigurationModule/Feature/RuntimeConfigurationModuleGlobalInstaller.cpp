#include "game/levels/RuntimeConfigurationModule/Feature/RuntimeConfigurationModuleGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/levels/RuntimeConfigurationModule/Feature/LevelCompletionPreloadService.h"
#include "game/levels/RuntimeConfigurationModule/Feature/LevelsLoaderProviders.h"
#include "game/levels/RuntimeConfigurationModule/Feature/LevelsPreloadService.h"

namespace game {

void RuntimeConfigurationModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "RuntimeConfigurationModule");
  module.Bind<RemoteLevelsGroupFetcher>().AsSingle();
  module.Bind<ConfigsCacheDataModel>().AsSingle();
  module.Bind<RuntimeConfigurationAnalytics>().AsSingle();
  module.Share<ILevelsPreloadService>().To<LevelsPreloadService>().AsSingle();
  // Other modules add the providers of their groups.
  project.Bind<ILevelsLoaderGroupProvider>().To<StarLevelsLoaderProvider>().AsSingle();
  project.Bind<ILevelsLoaderGroupProvider>().To<StoryEventLevelsLoaderProvider>().AsSingle();
  project.Bind<ILevelsLoaderGroupProvider>().To<HolidayStoryEventLevelsLoaderProvider>().AsSingle();
  project.Bind<ILevelsLoaderGroupProvider>().To<JourneyLevelsLoaderProvider>().AsSingle();
  project.Bind<engine::IInitializable, engine::IDisposable>().To<LevelCompletionPreloadService>().AsSingle();
}

}  // namespace game
