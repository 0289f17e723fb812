#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct AppUpdateModuleInstaller {
  void InstallBindings(engine::Container& module) const;
};

class AppUpdateModuleGlobalInstaller final : public GlobalInstallerBase<AppUpdateModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "AppUpdateModule"; }
};

}  // namespace game
