#pragma once

#include <string>

namespace engine {

class Guid {
 public:
  // A new random one: 36 characters, lower case.
  static std::string New();
};

}  // namespace engine
