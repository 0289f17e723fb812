#pragma once

#include "game/base/CommandsCommon/Feature/CompositeCommandFactory.h"
#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

class CommandsCommonGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override {
    GlobalInstallerBase::InstallBindings(project);
    project.Bind<ICompositeCommandFactory>().To<CompositeCommandFactory>().AsSingle();
  }

 protected:
  std::string SubContainerName() const override { return "CommandsCommon"; }
};

}  // namespace game
