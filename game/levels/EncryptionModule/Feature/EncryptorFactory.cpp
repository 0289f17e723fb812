#include "game/levels/EncryptionModule/Feature/EncryptorFactory.h"

#include "game/levels/EncryptionModule/Feature/Encryptor.h"

namespace game {

std::unique_ptr<IEncryptor> EncryptorFactory::CreateEncryptor(std::u16string_view phrase, const AlphabetData& alphabet,
                                                              CipherType cipherType) {
  return std::make_unique<Encryptor>(phrase, alphabet, cipherType);
}

}  // namespace game
