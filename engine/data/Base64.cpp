#include "engine/data/Base64.h"

#include <sodium.h>

#include <stdexcept>

namespace engine {

std::string Base64::Decode(std::string_view text) {
  text = text.substr(0, text.find_last_not_of("= \t\r\n") + 1);
  std::string bytes(text.size(), 0);
  size_t length = 0;
  if (sodium_base642bin(reinterpret_cast<unsigned char*>(bytes.data()), bytes.size(), text.data(), text.size(),
                        " \t\r\n", &length, nullptr, sodium_base64_VARIANT_ORIGINAL_NO_PADDING) != 0)
    throw std::invalid_argument("The text is not Base64");
  bytes.resize(length);
  return bytes;
}

}  // namespace engine
