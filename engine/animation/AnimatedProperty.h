#pragma once

#include <array>
#include <string_view>

#include "engine/animation/Property.h"

namespace engine {

class SceneObject;

// The value of an animated property: as many of the numbers as it needs.
struct AnimatedValue {
  std::array<float, 4> parts{};

  bool operator==(const AnimatedValue&) const = default;
};
AnimatedValue Mix(const AnimatedValue& a, const AnimatedValue& b, float progress);

// What data can move of a scene object, by its name: active, alpha, color, position, size, scale and rotation.
struct AnimatedProperty {
  // Throws where there is no such property.
  static const AnimatedProperty& Named(std::string_view name);

  // Reads a value as templates spell it; throws when it is none.
  AnimatedValue Parse(std::string_view text) const;

  std::string_view name;
  bool (*parse)(std::string_view text, AnimatedValue& value);
  AnimatedValue (*get)(SceneObject& object);
  void (*set)(SceneObject& object, const AnimatedValue& value);
};

}  // namespace engine
