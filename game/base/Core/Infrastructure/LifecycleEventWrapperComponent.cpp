// Nothing else includes the class, and templates must know it.
#include "game/base/Core/Infrastructure/LifecycleEventWrapperComponent.h"
