#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct UserSettingsModuleInstaller {
  void InstallBindings(engine::Container& module) const;
};

class UserSettingsModuleGlobalInstaller final : public GlobalInstallerBase<UserSettingsModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "UserSettingsModule"; }
};

}  // namespace game
