#pragma once

#include "engine/scene/Rect.h"

namespace engine {

// Puts the children of groups in their places, once a frame and whenever somebody can't wait for it.
class Layout {
 public:
  // Settles all positions inside the call.
  static void Now();
  // The same for a rectangle and all below it.
  static void Now(const Rect& rect);
};

}  // namespace engine
