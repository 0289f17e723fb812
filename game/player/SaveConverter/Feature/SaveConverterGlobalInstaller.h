#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/player/SaveConverter/Feature/SaveConverterExecutor.h"

namespace game {

class SaveConverterGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<ISaveConverterExecutor>().To<SaveConverterExecutor>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "SaveConverter"; }
};

}  // namespace game
