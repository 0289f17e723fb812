#include "engine/data/Sha256.h"

#include <fmt/ranges.h>
#include <sodium.h>

namespace engine {

std::string Sha256(std::string_view bytes) {
  unsigned char hash[crypto_hash_sha256_BYTES];
  crypto_hash_sha256(hash, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
  return fmt::format("{:02x}", fmt::join(hash, ""));
}

}  // namespace engine
