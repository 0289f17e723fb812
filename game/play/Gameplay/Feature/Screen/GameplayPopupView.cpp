#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void GameplayPopupView::BindCommonPanels(Fields& fields) {
  fields("gameplayTopPanelView", gameplayTopPanelView)("gameplayKeyboardView", gameplayKeyboardView);
  fields("gameplayPhraseView", gameplayPhraseView)("tutorialContainerView", tutorialContainerView);
  fields("animator", animator)("inputBlocker", inputBlocker);
}

void GameplayPopupView::Bind(Fields& fields) {
  BindCommonPanels(fields);
  fields("gameplayMistakesView", gameplayMistakesView)("gameplaySkipLevelPanelView", gameplaySkipLevelPanelView);
  fields("gameplayPictureView", gameplayPictureView)("boostersPanelContainer", boostersPanelContainer);
  fields("storeButtonView", storeButtonView);
  fields.Optional("levelObjects", levelObjects);
}

Task<> GameplayPopupView::PlayIdleAnimationStateAsync(CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Idle", std::move(token));
}

}  // namespace game
