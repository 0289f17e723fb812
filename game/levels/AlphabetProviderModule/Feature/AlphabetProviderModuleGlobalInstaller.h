#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/levels/AlphabetProviderModule/Feature/AlphabetStorage.h"

namespace game {

struct AlphabetProviderModuleInstaller {
  void InstallBindings(engine::Container& container) const {
    container.Bind<IAlphabetStorage>().To<AlphabetStorage>().AsSingle();
  }
};

class AlphabetProviderModuleGlobalInstaller final : public GlobalInstallerBase<AlphabetProviderModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    BindFromResolveGetter<IAlphabetStorage>(project).AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "AlphabetProviderModule"; }
};

}  // namespace game
