#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"

#include <algorithm>

namespace game {

std::string ToAnalyticsValue(CipherType cipherType) {
  std::string name = ToStringValue(cipherType);
  std::transform(name.begin(), name.end(), name.begin(), [](char c) { return c < 'a' ? c + ('a' - 'A') : c; });
  return name;
}

}  // namespace game
