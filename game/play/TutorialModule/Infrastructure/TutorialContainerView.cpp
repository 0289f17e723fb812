#include "game/play/TutorialModule/Infrastructure/TutorialContainerView.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<TutorialContainerView> registered;

}  // namespace game
