/*
 * Declares the entry point that binds the lobby into the project.
 */
#pragma once

#include "engine/core/Container.h"

namespace game {

struct LobbyGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
