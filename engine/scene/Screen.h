#pragma once

#include <optional>

#include "engine/draw/Area.h"

namespace engine {

// The part of the device that shows the game, in pixels.
class Screen {
 public:
  static Vector2 Size();
  // What notches and round corners leave free: the whole screen unless set.
  static Area SafeArea();

  static void SetSize(Vector2 pixels);
  static void SetSafeArea(std::optional<Area> area);
};

}  // namespace engine
