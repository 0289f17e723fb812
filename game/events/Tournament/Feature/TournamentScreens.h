#pragma once

#include "game/base/Core/Infrastructure/Module.h"

namespace game {

// Binds the popups of the tournament, and what stands on its board.
void BindTournamentScreens(Module& module);

}  // namespace game
