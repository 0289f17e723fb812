#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialContext.h"

#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"

namespace game {

void GameplayTutorialContext::Initialize(GameplayPopupView& popupView) {
  TopPanelPresenter()->Initialize(*popupView.gameplayTopPanelView);
  KeyboardPresenter()->Initialize(*popupView.gameplayKeyboardView);
  PhrasePresenter()->Initialize(*popupView.gameplayPhraseView, *ScreenLockController());
  ScreenLockController()->Initialize(popupView);
  TutorialPresenter()->Initialize(*popupView.tutorialContainerView, *this);
}

void GameplayTutorialContext::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _gameSession = std::move(gameSession);
  TopPanelPresenter()->SetGameSession(_gameSession);
  KeyboardPresenter()->SetGameSession(_gameSession);
  PhrasePresenter()->SetGameSession(_gameSession);
  TutorialPresenter()->SetGameSession(_gameSession);
}

void GameplayTutorialContext::Dispose() {
  KeyboardPresenter()->Dispose();
  PhrasePresenter()->Dispose();
  TopPanelPresenter()->Dispose();
  TutorialPresenter()->Dispose();
}

}  // namespace game
