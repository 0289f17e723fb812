/*
 * Binds the bad words service as a single instance inside its own module container and offers it
 * to the project by its interface alone.
 */
#pragma once

#include "game/BadWordsModule/Feature/BadWordsService.h"
#include "game/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct BadWordsModuleInstaller {
  void InstallBindings(engine::Container& module) const {
    module.Bind<IBadWordsService>().To<BadWordsService>().AsSingle();
  }
};

class BadWordsModuleGlobalInstaller final : public GlobalInstallerBase<BadWordsModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    // Forwards to the module's instance, so the project doesn't create a second service.
    BindFromResolveGetter<IBadWordsService>(project).AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "BadWordsModule"; }
};

}  // namespace game
