#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"

namespace game {

bool PhrasePartHintModel::ContainsLetter(const PhraseLetterModel& letter) const {
  return std::find(letters.begin(), letters.end(), &letter) != letters.end();
}

bool PhrasePartHintModel::IsAllLettersOpened() const {
  return std::none_of(letters.begin(), letters.end(),
                      [](const PhraseLetterModel* letter) { return letter->state == PhraseLetterState::Hidden; });
}

std::shared_ptr<PhrasePartHintModel> PhraseModel::TryGetHintForLetterIndex(int letterIndex) const {
  const PhraseLetterModel& letter = letters.at(letterIndex);
  for (const auto& hint : hints)
    if (hint->ContainsLetter(letter)) return hint;
  return nullptr;
}

}  // namespace game
