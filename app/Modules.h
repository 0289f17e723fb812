#pragma once

#include "engine/core/Container.h"

namespace game {

// Installs all modules of the game into the project's container.
void InstallModules(engine::Container& project);

}  // namespace game
