#pragma once

#include <string>

#include "engine/draw/Font.h"

namespace game {

class TextInputHelper {
 public:
  // The text with a "*" for each of its 16-bit units that neither the font nor its fallbacks can show.
  static std::u16string CheckInput(std::u16string input, const engine::Font& font) {
    for (char16_t& unit : input)
      if (!font.HasGlyph(unit)) unit = u'*';
    return input;
  }
};

}  // namespace game
