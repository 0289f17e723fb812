#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// A typeface with its fallbacks for letters that it lacks.
class Font {
 public:
  virtual ~Font() = default;

  // A font by its name, such as "Inter Bold"; throws when it is not installed.
  static const Font& Get(std::string_view name);

  // Whether this font or one of its fallbacks can show the letter.
  virtual bool HasGlyph(char32_t letter) const = 0;
};

}  // namespace engine
