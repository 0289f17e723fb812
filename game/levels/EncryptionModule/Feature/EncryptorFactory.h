#pragma once

#include "game/levels/EncryptionModule/Infrastructure/IEncryptorFactory.h"

namespace game {

class EncryptorFactory final : public IEncryptorFactory {
 public:
  std::unique_ptr<IEncryptor> CreateEncryptor(std::u16string_view phrase, const AlphabetData& alphabet,
                                              CipherType cipherType) override;
};

}  // namespace game
