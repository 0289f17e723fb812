#pragma once

#include "engine/core/Container.h"

namespace game {

struct MultiplayerLevelsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
