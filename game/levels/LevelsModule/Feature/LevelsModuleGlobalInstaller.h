#pragma once

#include "engine/core/Container.h"

namespace game {

struct LevelsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
