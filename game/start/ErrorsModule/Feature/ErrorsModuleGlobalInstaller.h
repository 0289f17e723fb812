#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct ErrorsModuleInstaller {
  void InstallBindings(engine::Container& module) const;
};

class ErrorsModuleGlobalInstaller final : public GlobalInstallerBase<ErrorsModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "ErrorsModule"; }
};

}  // namespace game
