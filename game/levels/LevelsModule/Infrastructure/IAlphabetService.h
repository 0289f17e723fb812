#pragma once

#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"

namespace game {

// Makes the alphabet of a level and the rows of its keyboard.
class IAlphabetService {
 public:
  virtual ~IAlphabetService() = default;

  // The whole alphabet in its order; the letters that the phrase has carry a code.
  virtual AlphabetLetters CreateAlphabetLetters(std::u16string_view phrase, const std::string& languageCode,
                                                CipherType cipherType) = 0;
  // Sets how far each letter is solved from its slots in the phrase.
  virtual void UpdateLetterStates(AlphabetLetters& alphabetLetters) = 0;
  virtual std::vector<std::vector<AlphabetLetterModel*>> GetKeyboardLines(AlphabetLetters& alphabetLetters,
                                                                          const std::string& languageCode) = 0;
};

}  // namespace game
