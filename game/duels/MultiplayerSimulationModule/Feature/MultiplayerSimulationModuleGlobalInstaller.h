#pragma once

#include "engine/core/Container.h"

namespace game {

struct MultiplayerSimulationModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
