#include "game/base/Core/Infrastructure/LifecycleEventWrapperComponent.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<LifecycleEventWrapperComponent> registered;

}  // namespace game
