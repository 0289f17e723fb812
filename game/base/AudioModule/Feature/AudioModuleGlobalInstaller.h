#pragma once

#include "game/base/AudioModule/Feature/AudioManager.h"
#include "game/base/AudioModule/Feature/AudioResourceLoader.h"
#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

class AudioModuleGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<IAudioManager>().To<AudioManager>().AsSingle();
    project.Bind<IAudioResourceLoader>().To<AudioResourceLoader>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "AudioModule"; }
};

}  // namespace game
