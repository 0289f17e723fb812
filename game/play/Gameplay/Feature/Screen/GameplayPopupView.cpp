#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void LevelObject::Bind(engine::Fields& fields) { fields("levelType", levelType)("elements", elements); }

void GameplayPopupView::BindCommonPanels(engine::Fields& fields) {
  fields("gameplayTopPanelView", gameplayTopPanelView)("gameplayKeyboardView", gameplayKeyboardView);
  fields("gameplayPhraseView", gameplayPhraseView)("tutorialContainerView", tutorialContainerView);
  fields("animator", animator)("inputBlocker", inputBlocker);
}

void GameplayPopupView::Bind(engine::Fields& fields) {
  BindCommonPanels(fields);
  fields("gameplayMistakesView", gameplayMistakesView)("gameplaySkipLevelPanelView", gameplaySkipLevelPanelView);
  fields("gameplayPictureView", gameplayPictureView)("boostersPanelContainer", boostersPanelContainer);
  fields("storeButtonView", storeButtonView);
  fields.Optional("levelObjects", levelObjects);
}

void GameplayPopupView::SetLevelType(LevelType levelType) {
  for (const bool shown : {false, true})
    for (const LevelObject& object : levelObjects)
      if ((object.levelType == levelType) == shown)
        for (const auto& element : object.elements) element->SetActive(shown);
}

engine::Task<> GameplayPopupView::PlayIdleAnimationStateAsync(engine::CancellationToken token) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Idle", std::move(token));
}

}  // namespace game
