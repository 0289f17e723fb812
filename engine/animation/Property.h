#pragma once

#include <cmath>
#include <functional>

namespace engine {

// A value of some object that can be animated: whether the object is still there, how to read the value and to set it.
template <class T>
struct Property {
  std::function<bool()> exists;
  std::function<T()> get;
  std::function<void(T)> set;
};

// What lies between two values: numbers, vectors or colours.
template <class T>
T Mix(T a, T b, float progress) {
  return a + (b - a) * progress;
}
inline int Mix(int a, int b, float progress) {
  return static_cast<int>(std::lround(a + (static_cast<double>(b) - a) * progress));
}

}  // namespace engine
