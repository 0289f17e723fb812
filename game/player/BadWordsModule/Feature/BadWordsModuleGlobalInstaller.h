#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/player/BadWordsModule/Feature/BadWordsService.h"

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
    BindFromResolveGetter<IBadWordsService>(project).AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "BadWordsModule"; }
};

}  // namespace game
