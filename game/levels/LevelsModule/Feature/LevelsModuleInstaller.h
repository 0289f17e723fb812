#pragma once

#include "engine/core/Container.h"

namespace game {

// Binds what builds, saves and restores levels. The block factories place their blocks in this order.
class LevelsModuleInstaller {
 public:
  void InstallBindings(engine::Container& container) const;
};

}  // namespace game
