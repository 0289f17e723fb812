/*
 * Turns hint ranges, given as positions in the phrase text, into models that refer to letter
 * models. A single pass matches alphabet characters with letter models in order and gathers those
 * from a hint's start to its end.
 */
#include "game/LevelsModule/Feature/Building/PhrasePartHintService.h"

namespace game {

std::vector<std::shared_ptr<PhrasePartHintModel>> PhrasePartHintService::CreateHints(
    std::u16string_view phrase, const std::string& languageCode, std::vector<PhraseLetterModel>& phraseLetterModels,
    const std::vector<PhrasePartHintConfig>& phrasePartHints) {
  std::vector<std::shared_ptr<PhrasePartHintModel>> hints;
  if (phrasePartHints.empty()) return hints;

  const PhrasePartHintConfig* open = nullptr;
  std::vector<PhraseLetterModel*> letters;
  size_t letterIndex = 0;
  for (int i = 0; i < static_cast<int>(phrase.size()); ++i) {
    if (!_alphabetStorage.IsLetterInAlphabet(languageCode, phrase[i])) continue;
    // Other characters have no model, so the two indexes drift apart: in "A B", characters 0 and 2
    // take models 0 and 1.
    PhraseLetterModel& letter = phraseLetterModels.at(letterIndex++);
    if (open) {
      letters.push_back(&letter);
      if (i != open->endIndex) continue;
      hints.push_back(std::make_shared<PhrasePartHintModel>(std::move(letters), open->hint));
      open = nullptr;
      continue;
    }
    // Searched only while no hint is open, so a start within another hint is passed over; of equal
    // starts, the first listed wins.
    const auto starting = std::find_if(phrasePartHints.begin(), phrasePartHints.end(),
                                       [i](const PhrasePartHintConfig& hint) { return hint.startIndex == i; });
    if (starting == phrasePartHints.end()) continue;
    open = &*starting;
    letters = {&letter};
  }
  return hints;
}

}  // namespace game
