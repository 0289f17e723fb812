#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

class ConfigurationsGlobalInstaller final : public GlobalInstallerBase<EmptyInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "Configurations"; }
};

}  // namespace game
