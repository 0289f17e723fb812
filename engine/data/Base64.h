#pragma once

#include <string>
#include <string_view>

namespace engine {

class Base64 {
 public:
  // The standard alphabet; blanks and missing "=" at the end do not matter. Throws std::invalid_argument.
  static std::string Decode(std::string_view text);
};

}  // namespace engine
