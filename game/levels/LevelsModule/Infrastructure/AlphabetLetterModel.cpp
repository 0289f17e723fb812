#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"

#include "engine/data/Unicode.h"

namespace game {

AlphabetLettersWithDiacritics::AlphabetLettersWithDiacritics(AlphabetLetters& alphabetLetters) {
  for (AlphabetLetterModel& model : alphabetLetters) {
    Add(model.letter, model);
    for (const char16_t variant : model.diacriticLetters) Add(variant, model);
  }
}

void AlphabetLettersWithDiacritics::Add(char16_t letter, AlphabetLetterModel& model) {
  if (Find(letter))
    throw std::invalid_argument("The alphabet has the letter " + engine::ToUtf8({&letter, 1}) + " twice.");
  _entries.emplace_back(letter, &model);
}

AlphabetLetterModel* AlphabetLettersWithDiacritics::Find(char16_t letter) const {
  for (const auto& [known, model] : _entries)
    if (known == letter) return model;
  return nullptr;
}

}  // namespace game
