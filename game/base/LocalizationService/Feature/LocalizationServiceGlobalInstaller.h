#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/base/LocalizationService/Feature/L12.h"

namespace game {

class LocalizationServiceGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<IL12, L12, engine::IInitializable>().To<L12>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "LocalizationService"; }
};

}  // namespace game
