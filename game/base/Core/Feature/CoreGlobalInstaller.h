#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

class CoreGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "CoreModuleContainer"; }
};

}  // namespace game
