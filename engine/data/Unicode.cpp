#include "engine/data/Unicode.h"

#include <unicode/unistr.h>

#include <algorithm>

namespace engine {

std::u16string ToUtf16(std::string_view text) {
  const icu::UnicodeString converted = icu::UnicodeString::fromUTF8(icu::StringPiece(text.data(), text.size()));
  return {converted.getBuffer(), static_cast<size_t>(converted.length())};
}

std::string ToUtf8(std::u16string_view text) {
  std::string converted;
  return icu::UnicodeString(false, text.data(), text.size()).toUTF8String(converted);
}

bool EqualNames(std::string_view a, std::string_view b) {
  const auto lower = [](char letter) { return letter >= 'A' && letter <= 'Z' ? letter + ('a' - 'A') : letter; };
  return std::equal(a.begin(), a.end(), b.begin(), b.end(), [&](char x, char y) { return lower(x) == lower(y); });
}

}  // namespace engine
