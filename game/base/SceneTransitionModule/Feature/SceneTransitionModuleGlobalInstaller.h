#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"

namespace game {

struct SceneTransitionModuleInstaller {
  void InstallBindings(engine::Container& module) const;
};

class SceneTransitionModuleGlobalInstaller final : public GlobalInstallerBase<SceneTransitionModuleInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "SceneTransitionModule"; }
};

}  // namespace game
