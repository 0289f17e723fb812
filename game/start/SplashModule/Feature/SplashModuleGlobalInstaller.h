#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct SplashModuleInstaller {
  void InstallBindings(engine::Container& module) const;
};

class SplashModuleGlobalInstaller final : public GlobalInstallerBase<SplashModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "SplashModule"; }
};

}  // namespace game
