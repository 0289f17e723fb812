#pragma once

#include <optional>
#include <string_view>

namespace engine {

// A colour; each part runs from 0 to 1.
struct Color {
  float r = 1;
  float g = 1;
  float b = 1;
  float a = 1;

  // Reads #RRGGBB or #RRGGBBAA.
  static std::optional<Color> Parse(std::string_view text);

  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  bool operator==(const Color&) const = default;

  friend constexpr Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
  friend constexpr Color operator*(Color x, float factor) {
    return {x.r * factor, x.g * factor, x.b * factor, x.a * factor};
  }
  friend constexpr Color operator+(Color x, Color y) { return {x.r + y.r, x.g + y.g, x.b + y.b, x.a + y.a}; }
  friend constexpr Color operator-(Color x, Color y) { return {x.r - y.r, x.g - y.g, x.b - y.b, x.a - y.a}; }
};

}  // namespace engine
