#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/EncryptionModule/Infrastructure/IEncryptorFactory.h"
#include "game/levels/LevelsModule/Infrastructure/IAlphabetService.h"

namespace game {

class AlphabetService final : public IAlphabetService {
 public:
  AlphabetService(IAlphabetStorage& alphabetStorage, IEncryptorFactory& encryptorFactory)
      : _alphabetStorage(alphabetStorage), _encryptorFactory(encryptorFactory) {}

  AlphabetLetters CreateAlphabetLetters(std::u16string_view phrase, const std::string& languageCode,
                                        CipherType cipherType) override;
  void UpdateLetterStates(AlphabetLetters& alphabetLetters) override;
  std::vector<std::vector<AlphabetLetterModel*>> GetKeyboardLines(AlphabetLetters& alphabetLetters,
                                                                  const std::string& languageCode) override;

 private:
  const AlphabetData& Alphabet(const std::string& languageCode);

  IAlphabetStorage& _alphabetStorage;
  IEncryptorFactory& _encryptorFactory;
};

}  // namespace game
