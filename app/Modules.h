#pragma once

#include "engine/core/Container.h"

namespace game {

// Installs all modules of the game into the project's container. The last one starts the game when that is initialised;
// tests of single modules do without it.
void InstallModules(engine::Container& project, bool startsGame = true);

}  // namespace game
