#pragma once

#include <cmath>

namespace engine {

// A point or a size. On the screen y points up.
struct Vector2 {
  float x = 0;
  float y = 0;

  float Length() const { return std::hypot(x, y); }
  bool operator==(const Vector2&) const = default;

  friend constexpr Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
  friend constexpr Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
  friend constexpr Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
  friend constexpr Vector2 operator*(Vector2 a, float factor) { return {a.x * factor, a.y * factor}; }
  friend constexpr Vector2 operator/(Vector2 a, Vector2 b) { return {a.x / b.x, a.y / b.y}; }
  friend constexpr Vector2 operator/(Vector2 a, float divisor) { return {a.x / divisor, a.y / divisor}; }
  Vector2& operator+=(Vector2 b) { return *this = *this + b; }
  Vector2& operator-=(Vector2 b) { return *this = *this - b; }
};

}  // namespace engine
