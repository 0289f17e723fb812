#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Vector2.h"

namespace engine {

// A typeface with fallbacks for the letters that it lacks. All lengths are shares of the letter size.
class Font {
 public:
  // A letter ready to be placed on a line.
  struct Glyph {
    const Font* font = nullptr;  // this font or the fallback that has it
    uint32_t id = 0;
    uint32_t letter = 0;  // the number of the letter it shows
    float advance = 0;
    Vector2 offset;
  };
  // How much of each pixel a glyph covers.
  struct Coverage {
    int left = 0;  // of the first pixel, from the origin of the glyph
    int top = 0;   // above the base line
    int width = 0;
    int height = 0;
    std::vector<uint8_t> data;
  };

  // Throws with the file's name when it isn't a font.
  explicit Font(const std::filesystem::path& file, std::vector<const Font*> fallbacks = {});
  ~Font();

  // Whether this font or one of its fallbacks can show the letter.
  bool HasGlyph(char32_t letter) const;
  // The glyphs of a piece of text on one line, kerned.
  std::vector<Glyph> Shape(std::u32string_view text) const;
  float Ascent() const;
  float Descent() const;

  // The glyph at a size in pixels. `x` and `y` are where the unit steps of the text point to (y up), so it may be
  // turned; `shift` moves it right by a part of a pixel. The result lives until ForgetCoverages.
  const Coverage& Rasterise(uint32_t glyph, Vector2 x, Vector2 y, float shift) const;
  // Frees all rasterised glyphs when they take more than so many bytes.
  static void ForgetCoverages(size_t moreThan);

 private:
  struct Face;

  bool HasOwnGlyph(char32_t letter) const;
  const Font* FontFor(char32_t letter) const;
  static void PartDots(std::u32string_view text, std::vector<Glyph>& glyphs);

  std::unique_ptr<Face> _face;
  std::vector<const Font*> _fallbacks;
};

}  // namespace engine
