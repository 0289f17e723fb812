/*
 * Binds the audio manager and the clip loader that its constructor takes, each as a single
 * instance, so the clip cache is shared.
 */
#pragma once

#include "engine/core/Container.h"
#include "game/base/AudioModule/Feature/AudioManager.h"
#include "game/base/AudioModule/Feature/AudioResourceLoader.h"

namespace game {

struct AudioModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IAudioManager>().To<AudioManager>().AsSingle();
    project.Bind<IAudioResourceLoader>().To<AudioResourceLoader>().AsSingle();
  }
};

}  // namespace game
