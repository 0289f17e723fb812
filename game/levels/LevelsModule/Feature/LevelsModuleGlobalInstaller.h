#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/levels/LevelsModule/Feature/LevelsModuleInstaller.h"

namespace game {

class LevelsModuleGlobalInstaller final : public GlobalInstallerBase<LevelsModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "LevelsModule"; }
};

}  // namespace game
