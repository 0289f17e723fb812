#pragma once

#include "engine/core/Container.h"

namespace game {

struct LevelRewardModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
