#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseLetterModel.h"

namespace engine {
class Culture;
}

namespace game {

// What stands for a letter while it is hidden: a number, or the index of a picture.
struct CipherModel {
  int code = 0;
  CipherType cipherType = CipherType::Numbers;
  bool operator==(const CipherModel&) const = default;
};

// Completed: all its slots are solved, or it was typed though the phrase does not have it. InProgress: some are open.
// Active: any other case.
enum class AlphabetLetterState { Active, InProgress, Completed };

inline AlphabetLetterState ToAlphabetLetterState(std::string_view text) { return FromName<AlphabetLetterState>(text); }

// One main letter of the level's alphabet, with its key, its code and its slots in the phrase.
struct AlphabetLetterModel {
  AlphabetLetterModel(char16_t letter, bool isVowel, std::u16string diacriticLetters,
                      const engine::Culture* cultureInfo, std::optional<CipherModel> cipher)
      : letter(letter),
        isVowel(isVowel),
        diacriticLetters(std::move(diacriticLetters)),
        cultureInfo(cultureInfo),
        cipher(cipher) {}
  AlphabetLetterModel(AlphabetLetterModel&&) = default;  // others point to it, so it is never copied

  bool IsCiphered() const { return cipher.has_value(); }
  // Whether a typed letter means this one: it is the letter itself or one of its variants, exactly.
  bool IsVariantOf(char16_t typed) const {
    return typed == letter || diacriticLetters.find(typed) != std::u16string::npos;
  }

  AlphabetLetterState state = AlphabetLetterState::Active;
  char16_t letter;  // in lower case
  bool isVowel;
  std::u16string diacriticLetters;                // in lower case
  const engine::Culture* cultureInfo;             // whose rules turn it into a capital
  std::optional<CipherModel> cipher;              // there exactly when the phrase has the letter
  std::vector<PhraseLetterModel*> phraseLetters;  // in phrase order
};

// The whole alphabet of a level, in keyboard order.
using AlphabetLetters = std::vector<AlphabetLetterModel>;

// Finds the main letter of every letter and diacritic variant, in lower case.
class AlphabetLettersWithDiacritics {
 public:
  // Points into the alphabet, which stays where it is. A variant that stands for two letters is refused.
  explicit AlphabetLettersWithDiacritics(AlphabetLetters& alphabetLetters);

  // Nothing for a character that is no letter of the alphabet.
  AlphabetLetterModel* Find(char16_t letter) const;

 private:
  void Add(char16_t letter, AlphabetLetterModel& model);

  std::vector<std::pair<char16_t, AlphabetLetterModel*>> _entries;
};

}  // namespace game
