/*
 * Declares the installer that binds scene changing into the project's container.
 */
#pragma once

#include "engine/core/Container.h"

namespace game {

struct SceneTransitionModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
