#pragma once

#include "engine/core/Vector2.h"

namespace engine {

// Moves, turns and scales points from one space to another.
struct Transform {
  Vector2 x{1, 0};  // where the unit steps of the inner space point to
  Vector2 y{0, 1};
  Vector2 origin;

  static Transform Move(Vector2 by) { return {{1, 0}, {0, 1}, by}; }
  static Transform Scale(Vector2 by) { return {{by.x, 0}, {0, by.y}, {}}; }
  // Counter-clockwise.
  static Transform Turn(float degrees) {
    const float radians = degrees * 0.017453292519943295f, c = std::cos(radians), s = std::sin(radians);
    return {{c, s}, {-s, c}, {}};
  }

  Vector2 operator()(Vector2 point) const { return origin + x * point.x + y * point.y; }
  // First the right one, then the left one.
  friend Transform operator*(const Transform& outer, const Transform& inner) {
    return {outer.x * inner.x.x + outer.y * inner.x.y, outer.x * inner.y.x + outer.y * inner.y.y, outer(inner.origin)};
  }
  bool operator==(const Transform&) const = default;

  // How much an area grows; 0 where nothing can be seen.
  float Determinant() const { return x.x * y.y - x.y * y.x; }
  // Needs a determinant other than 0.
  Transform Inverse() const {
    const float d = 1 / Determinant();
    Transform inverse{{y.y * d, -x.y * d}, {-y.x * d, x.x * d}, {}};
    inverse.origin = inverse(origin) * -1;
    return inverse;
  }
};

}  // namespace engine
