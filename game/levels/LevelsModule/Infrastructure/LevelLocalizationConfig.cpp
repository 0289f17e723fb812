#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"

#include <unicode/uchar.h>
#include <unicode/utf8.h>

namespace game {

std::string Trimmed(std::string_view text) {
  const char* const begin = text.data();
  int32_t start = 0, end = static_cast<int32_t>(text.size());
  for (int32_t next = start; start < end; start = next) {
    UChar32 character;
    U8_NEXT(begin, next, end, character);
    if (!u_isUWhiteSpace(character)) break;
  }
  for (int32_t previous = end; start < end; end = previous) {
    UChar32 character;
    U8_PREV(begin, start, previous, character);
    if (!u_isUWhiteSpace(character)) break;
  }
  return std::string(text.substr(start, end - start));
}

std::u16string Trimmed(std::u16string_view text) {
  while (!text.empty() && u_isUWhiteSpace(text.front())) text.remove_prefix(1);
  while (!text.empty() && u_isUWhiteSpace(text.back())) text.remove_suffix(1);
  return std::u16string(text);
}

void LevelLocalizationConfig::Trim() {
  quoteShort = Trimmed(quoteShort);
  quoteFull = Trimmed(quoteFull);
  copyright = Trimmed(copyright);
  theme = Trimmed(theme);
}

}  // namespace game
