#pragma once

#include "game/base/Core/Infrastructure/Module.h"

namespace game {

// Binds the tutorials of the play screen, what they show, and when they are due.
struct GameplayTutorialInstaller {
  void InstallBindings(Module& module) const;
};

}  // namespace game
