#include "game/base/GameCommon/Feature/GameCommonGlobalInstaller.h"

#include "game/base/Core/Infrastructure/GameObjectFactory.h"
#include "game/base/Core/Infrastructure/ResourcesAssetProvider.h"
#include "game/base/GameCommon/Feature/DisposablesCollector.h"
#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/base/GameCommon/Feature/InternetConnectionChecker.h"
#include "game/base/GameCommon/Feature/MultithreadedTaskQueueProcessor.h"
#include "game/base/GameCommon/Feature/PopupFeedback.h"
#include "game/base/GameCommon/Feature/SceneLoader.h"
#include "game/base/GameCommon/Feature/ScreenLockController.h"
#include "game/base/GameCommon/Feature/WeightedSelectionService.h"

namespace game {

void GameCommonGlobalInstaller::InstallBindings(engine::Container& project) const {
  project.Bind<ISceneLoader>().To<SceneLoader>().AsSingle();
  project.Bind<IWeightedSelectionService>().To<WeightedSelectionService>().AsSingle();
  project.Bind<IAssetProvider>().To<ResourcesAssetProvider>().AsSingle();
  project.Bind<IGameObjectFactory>().To<GameObjectFactory>().AsSingle();
  project.Bind<IInternetConnectionChecker>().To<InternetConnectionChecker>().AsSingle();
  project.Bind<IGlobalStateManager>().To<GlobalStateManager>().AsSingle();
  project.Bind<IScreenLockController>().To<ScreenLockController>().AsTransient();
  project.Bind<IMultithreadedTaskQueueProcessor>().To<MultithreadedTaskQueueProcessor>().AsTransient();
  project.Bind<IDisposablesCollector, engine::IDisposable>().To<DisposablesCollector>().AsSingle();
  project.Bind<IPopupFeedback>().To<PopupFeedback>().AsSingle();
  project.Bind<PopupServices>().AsSingle();
}

}  // namespace game
