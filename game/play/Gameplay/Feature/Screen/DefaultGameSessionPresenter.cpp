#include "game/play/Gameplay/Feature/Screen/DefaultGameSessionPresenter.h"

namespace game {

Task<> DefaultGameSessionPresenter::PlayLettersFlipAnimationAsync(CancellationToken token) {
  std::vector<const PhraseLetterModel*> letters;
  for (const PhraseLetterModel& letter : Level().phrase.letters) letters.push_back(&letter);
  return Context().PhrasePresenter()->PlayFlipLettersAnimationAsync(std::move(letters), std::move(token));
}

}  // namespace game
