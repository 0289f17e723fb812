#pragma once

#include <array>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/draw/Sprite.h"

namespace engine {

class Font;

// How a text looks: `<Text look="title">` names one.
struct TextStyle {
  std::string name;
  const Font* font = nullptr;
  float size = 32;
  Color color;
  float lineHeight = 1.25f;  // of the size
  float spacing = 0;         // between letters, of the size
  float smallest = 1;        // a text too large for its box shrinks down to this share of its size
  bool wraps = true;         // false keeps each line whole
};

// What `<style=name>` changes inside a text.
struct TextMark {
  const Font* font = nullptr;  // null keeps the font
  std::optional<Color> color;
  float scale = 1;
};

// A colour treatment: whatever wears it keeps its shape and takes these colours, from top to bottom. Each colour of the
// looks is a material too.
struct Material {
  std::string name;
  Color top;
  Color bottom;
};

// A rounded box, in layout units: its body stands on a ledge, which gives it thickness.
struct Box {
  Color fill{0, 0, 0, 0};
  std::optional<Color> bottom;  // the fill at the lower edge; the same unless set
  Color border{0, 0, 0, 0};
  float borderWidth = 0;
  float radius = 0;        // as large as the box allows at most: 9999 makes a circle or a pill
  bool roundBelow = true;  // false for a panel that stands on the lower edge of the screen
  Color ledge{0, 0, 0, 0};
  float ledgeHeight = 0;
  float sink = 0;            // how far the body, and all that stands on it, moves down onto the ledge
  float contentOpacity = 1;  // of all that stands on it
};

enum class LookState { Normal, Pressed, Disabled, On };

// How an image, button, key, bar or switch looks, in each of its states.
struct Look {
  std::string name;
  // By LookState; a state that is not described is like Normal.
  std::array<Box, 4> states;
  // Drawn over the box, filling it; may be null.
  std::array<std::shared_ptr<const Sprite>, 4> sprites;

  const Box& At(LookState state) const { return states[static_cast<size_t>(state)]; }
};

// All colours, text styles, materials and looks, read from one file. Names are the only way to them.
class Looks {
 public:
  // Throws with file, line and reason when the file is broken; then the looks before stay.
  static void Load(const std::filesystem::path& file);

  // These throw when nothing has the name. What they return lives until the next Load.
  static const Look& Get(std::string_view name);
  static const TextStyle& Style(std::string_view name);
  static const Material& GetMaterial(std::string_view name);
  // Also reads #RRGGBB and #RRGGBBAA.
  static Color GetColor(std::string_view nameOrHex);

  // Null when nothing has the name.
  static const Look* Find(std::string_view name);
  static const TextStyle* FindStyle(std::string_view name);
  static const TextMark* FindMark(std::string_view name);
  static const Material* FindMaterial(std::string_view name);

  // Names of all looks and styles in the order of the file.
  static std::vector<std::string> Names();
  static std::vector<std::string> StyleNames();
};

}  // namespace engine
