#include "game/play/Gameplay/Feature/Screen/DefaultGameSessionPresenter.h"

namespace game {

void DefaultGameSessionPresenter::InitPresenters() {
  Context().BoostersPresenter()->SetGameSession(GameSession());
  Context().KeyboardPresenter()->SetGameSession(GameSession());
  Context().MistakesPresenter()->SetGameSession(GameSession());
  Context().PhrasePresenter()->SetGameSession(GameSession());
  Context().TopPanelPresenter()->SetGameSession(GameSession());
  Context().TutorialPresenter()->SetGameSession(GameSession());
}

Task<> DefaultGameSessionPresenter::PlayLettersFlipAnimationAsync(CancellationToken token) {
  std::vector<const PhraseLetterModel*> letters;
  for (const PhraseLetterModel& letter : Level().phrase.letters) letters.push_back(&letter);
  return Context().PhrasePresenter()->PlayFlipLettersAnimationAsync(std::move(letters), std::move(token));
}

}  // namespace game
