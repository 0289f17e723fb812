#pragma once

namespace engine {

// Distances from the four edges of a rectangle, inwards.
struct Sides {
  float left = 0;
  float top = 0;
  float right = 0;
  float bottom = 0;

  bool operator==(const Sides&) const = default;
};

}  // namespace engine
