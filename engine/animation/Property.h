#pragma once

#include <cmath>
#include <functional>

#include "engine/scene/Ref.h"

namespace engine {

// A value of some object that can be moved: whether the object is still there, how to read the value and to set it.
//   Property(group, &CanvasGroup::Alpha, &CanvasGroup::SetAlpha)
template <class T>
struct Property {
  Property(std::function<bool()> exists, std::function<T()> get, std::function<void(T)> set)
      : exists(std::move(exists)), get(std::move(get)), set(std::move(set)) {}
  template <class Owner, class Base>
  Property(Owner& owner, T (Base::*get)() const, void (Base::*set)(T))
      : exists([ref = Ref<Owner>(owner)] { return bool(ref); }),
        get([&owner, get] { return (owner.*get)(); }),
        set([&owner, set](T value) { (owner.*set)(value); }) {}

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
