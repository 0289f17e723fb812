#include "game/play/Gameplay/Feature/Screen/GameplayContext.h"

#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"

namespace game {

void GameplayContext::Initialize(GameplayPopupView& popupView) {
  _topPanelPresenter->Initialize(*popupView.gameplayTopPanelView);
  _keyboardPresenter->Initialize(*popupView.gameplayKeyboardView);
  _mistakesPresenter->Initialize(*popupView.gameplayMistakesView);
  _phrasePresenter->Initialize(*popupView.gameplayPhraseView, *_screenLockController);
  _boostersPresenter->Initialize(*popupView.boostersPanelContainer);
  _storeButtonPresenter->Initialize(*popupView.storeButtonView);
  _gameplaySkipLevelPanelPresenter->Initialize(*popupView.gameplaySkipLevelPanelView);
  _screenLockController->Initialize(popupView);
  _tutorialPresenter->Initialize(*popupView.tutorialContainerView, *this);
  _picturePresenter->Initialize(*popupView.gameplayPictureView, *_screenLockController);
}

void GameplayContext::Dispose() {
  _keyboardPresenter->Dispose();
  _phrasePresenter->Dispose();
  _mistakesPresenter->Dispose();
  _boostersPresenter->Dispose();
  _topPanelPresenter->Dispose();
  _tutorialPresenter->Dispose();
  _storeButtonPresenter->Dispose();
  _gameplaySkipLevelPanelPresenter->Dispose();
  _gameplayCheatListener->Dispose();
}

}  // namespace game
