#pragma once

#include <vector>

#include "game/levels/EncryptionModule/Infrastructure/IEncryptorFactory.h"

namespace game {

// Gives the n letters of a phrase the codes 1 to n where they are shown as numbers, else 0 to n - 1, at random. Where
// codes are shown as letters, hardly any letter stands for itself.
class Encryptor final : public IEncryptor {
 public:
  Encryptor(std::u16string_view phrase, const AlphabetData& alphabet, CipherType cipherType);

  std::optional<int> TryEncrypt(char16_t letter) const override;
  std::optional<char16_t> TryDecrypt(int code) const override;

 private:
  struct LetterCode {
    char16_t letter;
    int code;
  };
  // One pass, in which such a letter swaps codes with another; now and then the other is the letter itself.
  void AvoidPlainLetters();

  const AlphabetData& _alphabet;
  std::vector<LetterCode> _codes;  // in the order of the phrase
};

}  // namespace game
