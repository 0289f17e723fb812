/*
 * Links hints to the letters they cover, comparing letters by address, so hints must point into
 * the phrase's own letter vector.
 */
#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

bool PhrasePartHintModel::ContainsLetter(const PhraseLetterModel& letter) const { return Contains(letters, &letter); }

bool PhrasePartHintModel::IsAllLettersOpened() const {
  // A hint with no letters counts as fully opened.
  return std::none_of(letters.begin(), letters.end(),
                      [](const PhraseLetterModel* letter) { return letter->state == PhraseLetterState::Hidden; });
}

std::shared_ptr<PhrasePartHintModel> PhraseModel::TryGetHintForLetterIndex(int letterIndex) const {
  // An index outside the phrase throws instead of returning null; null means that no hint covers
  // the letter.
  const PhraseLetterModel& letter = letters.at(letterIndex);
  for (const auto& hint : hints)
    if (hint->ContainsLetter(letter)) return hint;
  return nullptr;
}

}  // namespace game
