#pragma once

#include <string>
#include <string_view>

namespace engine {

// UTF-8 to UTF-16 and back. What is no valid text turns into U+FFFD.
std::u16string ToUtf16(std::string_view text);
std::string ToUtf8(std::u16string_view text);

// Compares names that machines made, where only A to Z have two forms. For what people write see Culture.
bool EqualNames(std::string_view a, std::string_view b);

}  // namespace engine
