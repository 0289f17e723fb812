#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelViews.h"

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace game {

void InputLockView::Bind(Fields& fields) { fields("lockButton", lockButton)("lockAnimator", lockAnimator); }

void GameplayMultiplayerKeyboardView::Bind(Fields& fields) {
  fields("keyboardView", keyboardView)("inputLock", inputLock);
}

void GameplayMultiplayerPhraseView::Bind(Fields& fields) { fields("phraseView", phraseView)("inputLock", inputLock); }

void InteractionPointerView::Bind(Fields& fields) { fields("canvasGroup", canvasGroup)("pointer", pointer); }

void InteractionPointerView::SetPosition(engine::Vector2 position) { pointer->SetWorldPosition(position); }

void InteractionPointerView::UpdateCanvasVisibility(float alpha) {
  canvasGroup->SetAlpha(alpha);
  canvasGroup->SetInteractable(alpha > 0);
}

}  // namespace game
