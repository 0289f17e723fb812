/*
 * Fills numbered placeholders in one pass from left to right. Inserted arguments are not scanned
 * again, so braces in them stay.
 */
#include "game/base/GameCommon/Infrastructure/StringFormatter.h"

namespace game {

std::string StringFormatter::FormatWith(const std::string& text, const std::vector<std::string>& args) {
  std::string result;
  for (size_t i = 0; i < text.size(); ++i) {
    const char letter = text[i];
    // At the last letter text[i + 1] is the terminating null, which matches no brace.
    if ((letter == '{' || letter == '}') && text[i + 1] == letter) {
      result += text[i++];
      continue;
    }
    const size_t digits = text.find_first_not_of("0123456789", i + 1);
    // Takes one or two digits: for "{12}" at i = 0, digits is 3.
    if (letter == '{' && digits != std::string::npos && digits > i + 1 && digits < i + 4 && text[digits] == '}') {
      const size_t index = std::stoul(text.substr(i + 1, digits - i - 1));
      if (index < args.size()) {
        result += args[index];
        i = digits;
        continue;
      }
    }
    result += letter;
  }
  return result;
}

}  // namespace game
