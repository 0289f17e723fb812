#pragma once

#include "game/base/Core/Infrastructure/GlobalInstallerBase.h"
#include "game/play/Gameplay/Feature/GameplayInstaller.h"

namespace game {

class GameplayGlobalInstaller final : public GlobalInstallerBase<GameplayInstaller> {
 public:
  void InstallBindings(engine::Container& project) override;

 protected:
  std::string SubContainerName() const override { return "Gameplay"; }
};

}  // namespace game
