#include "game/play/Gameplay/Feature/Phrase/ScratchView.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<ScratchView> registered;

}  // namespace game
