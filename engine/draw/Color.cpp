#include "engine/draw/Color.h"

#include <charconv>

namespace engine {

std::optional<Color> Color::Parse(std::string_view text) {
  if ((text.size() != 7 && text.size() != 9) || text[0] != '#') return std::nullopt;
  uint32_t value = 0;
  const auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), value, 16);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  if (text.size() == 7) value = value << 8 | 0xFF;
  const auto part = [value](int shift) { return static_cast<float>(value >> shift & 0xFF) / 255; };
  return Color{part(24), part(16), part(8), part(0)};
}

}  // namespace engine
