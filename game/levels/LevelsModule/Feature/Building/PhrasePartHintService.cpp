#include "game/levels/LevelsModule/Feature/Building/PhrasePartHintService.h"

namespace game {

std::vector<std::shared_ptr<PhrasePartHintModel>> PhrasePartHintService::CreateHints(
    std::vector<PhraseLetterModel>& phraseLetterModels, const std::vector<PhrasePartHintConfig>& phrasePartHints) {
  std::vector<std::shared_ptr<PhrasePartHintModel>> hints;
  const PhrasePartHintConfig* open = nullptr;
  std::vector<PhraseLetterModel*> letters;  // of the open hint
  for (PhraseLetterModel& letter : phraseLetterModels) {
    if (!open) {
      const auto starting = std::ranges::find(phrasePartHints, letter.rawIndex, &PhrasePartHintConfig::startIndex);
      if (starting == phrasePartHints.end()) continue;
      open = &*starting;
      letters = {&letter};
      continue;
    }
    letters.push_back(&letter);
    if (letter.rawIndex != open->endIndex) continue;
    hints.push_back(std::make_shared<PhrasePartHintModel>(std::move(letters), open->hint));
    open = nullptr;
  }
  return hints;
}

}  // namespace game
