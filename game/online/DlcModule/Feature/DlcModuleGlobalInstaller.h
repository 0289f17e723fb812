#pragma once

#include "game/online/DlcModule/Feature/BundlesExceptionsHandler.h"
#include "game/online/DlcModule/Feature/ContentCleaner.h"
#include "game/online/DlcModule/Feature/ContentLoaders.h"
#include "game/online/DlcModule/Feature/ContentPreloader.h"
#include "game/online/DlcModule/Feature/DlcProfileManager.h"

namespace game {

struct DlcModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::IInitializable>().To<DlcProfileManager>().AsSingle();
    project.Bind<engine::IInitializable>().To<BundlesExceptionsHandler>().AsSingle();
    project.Bind<ISpritesContentLoader>().To<SpritesContentLoader>().AsTransient();
    project.Bind<IGameObjectsContentLoader>().To<GameObjectsContentLoader>().AsTransient();
    project.Bind<IContentPreloader>().To<ContentPreloader>().AsTransient();
    project.Bind<IContentCleaner>().To<ContentCleaner>().AsTransient();
  }
};

}  // namespace game
