#include "game/play/Gameplay/Feature/Phrase/ScratchView.h"

#include "engine/templates/Template.h"

namespace game {}  // namespace game
