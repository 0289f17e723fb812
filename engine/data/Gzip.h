#pragma once

#include <string>
#include <string_view>

namespace engine {

class Gzip {
 public:
  // Throws std::runtime_error where the bytes are no whole gzip data, or unpack to more than `largest`.
  static std::string Inflate(std::string_view bytes, size_t largest);
};

}  // namespace engine
