#pragma once

#include "game/base/Core/Infrastructure/Module.h"

namespace game {

// The popups that introduce mechanics and types of level, and the tutorials that open them.
struct LessonsInstaller {
  void InstallBindings(Module& module) const;
};

}  // namespace game
