#pragma once

#include <string>
#include <vector>

namespace game {

class StringFormatter {
 public:
  // Puts the arguments into "{0}", "{1}" and so on. A placeholder without an argument, or one that is no placeholder,
  // stays as it is; "{{" and "}}" stand for single braces.
  static std::string FormatWith(const std::string& text, const std::vector<std::string>& args);
};

}  // namespace game
