#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct UserProfileModuleInstaller {
  void InstallBindings(engine::Container& module) const;
};

class UserProfileGlobalInstaller final : public GlobalInstallerBase<UserProfileModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "UserProfile"; }
};

}  // namespace game
