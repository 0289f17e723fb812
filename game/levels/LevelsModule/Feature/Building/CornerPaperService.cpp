#include "game/levels/LevelsModule/Feature/Building/CornerPaperService.h"

namespace game {

RawIndexes CornerPaperService::ModifyCipher(RawIndexes& cipherIndices, std::u16string_view phrase,
                                            const std::string& languageCode, MechanicType mechanics) {
  RawIndexes initialOpenedLetters(phrase.size());
  if (!IsAvailable(mechanics)) return initialOpenedLetters;
  for (size_t i = 0; i < phrase.size(); ++i) {
    if (cipherIndices[i] || !_alphabetStorage.IsLetterInAlphabet(languageCode, phrase[i])) continue;
    cipherIndices[i] = true;
    initialOpenedLetters[i] = true;
  }
  return initialOpenedLetters;
}

std::optional<CornerPaperModel> CornerPaperService::CreateModel(MechanicType mechanics,
                                                                const RawIndexes& initialOpenedLetters) {
  const bool any =
      std::find(initialOpenedLetters.begin(), initialOpenedLetters.end(), true) != initialOpenedLetters.end();
  return any && IsAvailable(mechanics) ? std::optional(CornerPaperModel()) : std::nullopt;
}

}  // namespace game
