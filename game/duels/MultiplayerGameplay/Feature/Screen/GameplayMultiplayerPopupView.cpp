#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPopupView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void GameplayMultiplayerPopupView::Bind(Fields& fields) {
  fields("animator", animator)("topPanelView", topPanelView)("keyboardView", keyboardView)("phraseView", phraseView);
  fields("interactionPointerView", interactionPointerView)("boostersPanelContainer", boostersPanelContainer);
  fields("inputBlocker", inputBlocker)("settingsButton", settingsButton);
  fields("tutorialContainerView", tutorialContainerView)("localizationTextComponent", localizationTextComponent);
}

Task<> GameplayMultiplayerPopupView::PlayIdleAnimationStateAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Idle", std::move(token));
}

}  // namespace game
