#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Area.h"
#include "engine/draw/Looks.h"

namespace engine {

enum class Align { Left, Center, Right };
enum class VerticalAlign { Top, Middle, Bottom };

// A text set in lines inside a box. `<style=name>…</style>` changes the style and `<link=id>…</link>` marks a link.
class TextLayout {
 public:
  struct Options {
    Align align = Align::Center;
    VerticalAlign vertical = VerticalAlign::Middle;
    bool wrap = true;
  };

  TextLayout() = default;
  // `box` is the room for the text in layout units.
  TextLayout(std::string_view text, const TextStyle& style, Vector2 box) : TextLayout(text, style, box, Options()) {}
  TextLayout(std::string_view text, const TextStyle& style, Vector2 box, const Options& options);

  // The room that a text needs when its lines may be so wide.
  static Vector2 Measure(std::string_view text, const TextStyle& style, float width = 1e9f);

  // What the lines cover, from the lower left corner of the box.
  const Area& Bounds() const { return _bounds; }
  int LineCount() const { return _lineCount; }
  // Where the letter with this number (counted in code points of what is shown) begins; the end of the text for more.
  Vector2 LetterAt(size_t index) const;
  // The id of the link under a point of the box, or an empty text.
  std::string_view LinkAt(Vector2 point) const;

  // Letters of one font, size and colour side by side on a line; for the painter.
  struct Run {
    struct Letter {
      const Font* font = nullptr;  // the style's or one of its fallbacks
      uint32_t glyph = 0;
      Vector2 position;  // of its origin on the base line
      uint32_t index = 0;
    };
    float size = 0;
    Color color;
    std::vector<Letter> letters;
  };
  const std::vector<Run>& Runs() const { return _runs; }

 private:
  struct Link {
    std::string id;
    Area area;
  };

  std::vector<Run> _runs;
  std::vector<Link> _links;
  Area _bounds;
  Vector2 _end;
  int _lineCount = 0;
};

}  // namespace engine
