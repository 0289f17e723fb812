#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerContext.h"

#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPopupView.h"

namespace game {

void GameplayMultiplayerContext::Initialize(GameplayMultiplayerPopupView& view,
                                            std::shared_ptr<ISynchronizedGameSession> session) {
  _session = std::move(session);
  _keyboardPresenter->Initialize(*view.keyboardView, _session);
  _phrasePresenter->Initialize(*view.phraseView, _session);
  _boostersPresenter->Initialize(view.boostersPanelContainer, _session);
  _topPanelPresenter->Initialize(*view.topPanelView, _session);
  _screenLockController->Initialize(view);
  _pointerPresenter->Initialize(*view.interactionPointerView, _session);
  _tutorialPresenter->Initialize(view.tutorialContainerView);
}

void GameplayMultiplayerContext::Dispose() {
  _keyboardPresenter->Dispose();
  _phrasePresenter->Dispose();
  _boostersPresenter->Dispose();
  _topPanelPresenter->Dispose();
  _pointerPresenter->Dispose();
  _tutorialPresenter->Dispose();
}

}  // namespace game
