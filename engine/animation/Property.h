#pragma once

namespace engine {

struct Vector2 {  // STAND-IN until engine/scene has it
  float x = 0, y = 0;
  bool operator==(const Vector2&) const = default;
  friend Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
  friend Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
  friend Vector2 operator*(Vector2 a, float f) { return {a.x * f, a.y * f}; }
};

// A value of some object that can be animated: whether the object is still there, how to read the value and to set it.
template <class T>
struct Property {
  std::function<bool()> exists;
  std::function<T()> get;
  std::function<void(T)> set;
};

// The value so far between two others.
inline float Mix(float a, float b, float progress) { return a + (b - a) * progress; }
inline int Mix(int a, int b, float progress) {
  return static_cast<int>(std::lround(a + (static_cast<double>(b) - a) * progress));
}
inline Vector2 Mix(Vector2 a, Vector2 b, float progress) { return a + (b - a) * progress; }

}  // namespace engine
