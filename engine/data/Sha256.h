#pragma once

#include <string>
#include <string_view>

namespace engine {

// The hash of the bytes in lower-case hexadecimal digits.
std::string Sha256(std::string_view bytes);

}  // namespace engine
