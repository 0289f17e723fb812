#include "game/base/Core/Infrastructure/LifecycleEventWrapperComponent.h"

#include "engine/templates/Template.h"

namespace game {}  // namespace game
