#pragma once

#include "game/online/RemoteResourcesModule/Feature/RemoteAudioManager.h"
#include "game/online/RemoteResourcesModule/Feature/RemoteResourcesGroupFactory.h"

namespace game {

struct RemoteResourcesModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IRemoteResourcesGroupProvider>().To<RemoteResourcesGroupFactory>().AsSingle();
    project.Bind<IRemoteAudioManager>().To<RemoteAudioManager>().AsSingle();
  }
};

}  // namespace game
