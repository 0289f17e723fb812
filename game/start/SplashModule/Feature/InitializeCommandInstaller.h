#pragma once

#include "engine/core/Container.h"

namespace game {

// Binds the two composite commands that start the game.
struct InitializeCommandInstaller {
  void InstallBindings(engine::Container& module) const;
};

}  // namespace game
