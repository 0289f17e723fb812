#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct HelpersInstaller {
  void InstallBindings(engine::Container& module) const;
};

class HelpersGlobalInstaller final : public GlobalInstallerBase<HelpersInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "Helpers"; }
};

}  // namespace game
