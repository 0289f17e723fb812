#pragma once

#include <algorithm>
#include <string_view>

namespace engine {

// The number of the line that a byte of a text stands in, for messages about broken files.
inline ptrdiff_t LineAt(std::string_view text, ptrdiff_t offset) {
  return 1 + std::count(text.begin(), text.begin() + std::clamp<ptrdiff_t>(offset, 0, std::ssize(text)), '\n');
}

}  // namespace engine
