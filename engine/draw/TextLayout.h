#pragma once

#include <cstdint>
#include <memory>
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

  // What the lines take: the width of the widest and the height of all.
  Vector2 Size() const { return _content->size; }
  int LineCount() const { return _content->lineCount; }
  // Where the letter with this number (counted in code points of what is shown) begins; the end of the text for more.
  Vector2 LetterAt(size_t index) const;
  // The id of the link under a point of the box, or an empty text.
  std::string_view LinkAt(Vector2 point) const;

  // Letters of one size and colour, for the painter.
  struct Run {
    struct Letter {
      const Font* font;  // the style's or one of its fallbacks
      uint32_t glyph;
      uint32_t index;
      Vector2 position;  // of its origin on the base line, from the lower left corner of the box
    };
    float size = 0;
    Color color;
    std::vector<Letter> letters;
  };
  struct Link {
    std::string id;
    Area area;
  };
  struct Content {
    std::vector<Run> runs;
    std::vector<Link> links;
    Vector2 size;
    Vector2 end;  // of the last letter
    int lineCount = 0;
    Area ink;           // holds all that is drawn
    uint64_t hash = 0;  // texts that look alike have the same
  };
  const std::shared_ptr<const Content>& GetContent() const { return _content; }

 private:
  static std::shared_ptr<const Content> Empty();

  // Shared, so that copies are cheap and the painter may keep what it draws.
  std::shared_ptr<const Content> _content = Empty();
};

}  // namespace engine
