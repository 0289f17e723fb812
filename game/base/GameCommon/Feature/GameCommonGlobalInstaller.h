#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct GameCommonInstaller {
  void InstallBindings(engine::Container& module) const;
};

class GameCommonGlobalInstaller final : public GlobalInstallerBase<GameCommonInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "GameCommon"; }
};

}  // namespace game
