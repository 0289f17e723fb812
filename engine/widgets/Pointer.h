#pragma once

#include "engine/core/Vector2.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// The mouse, or the first finger.
class Pointer {
 public:
  // In pixels.
  static Vector2 Position();
  // Whether a press began in this frame, whatever takes it.
  static bool Pressed();
  static bool IsDown();
  // The objects under it that take taps, the topmost first.
  static std::vector<Ref<SceneObject>> WidgetsUnder();
};

}  // namespace engine
