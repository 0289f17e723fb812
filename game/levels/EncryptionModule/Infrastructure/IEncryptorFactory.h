#pragma once

#include <memory>
#include <optional>
#include <string>

#include "game/levels/AlphabetProviderModule/Infrastructure/AlphabetData.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"

namespace game {

// The random code of one phrase: each of its letters has a number of its own.
class IEncryptor {
 public:
  virtual ~IEncryptor() = default;

  // The code of a letter or variant in any case; nothing where the phrase does not have it.
  virtual std::optional<int> TryEncrypt(char16_t letter) const = 0;
  // The main letter of a code.
  virtual std::optional<char16_t> TryDecrypt(int code) const = 0;
};

class IEncryptorFactory {
 public:
  virtual ~IEncryptorFactory() = default;

  // Draws a new code; a phrase without letters of the alphabet is refused.
  virtual std::unique_ptr<IEncryptor> CreateEncryptor(std::u16string_view phrase, const AlphabetData& alphabet,
                                                      CipherType cipherType) = 0;
};

}  // namespace game
