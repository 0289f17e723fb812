#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialPopupView.h"

#include <fmt/format.h>

#include "engine/templates/Template.h"

namespace game {

void GameplayTutorialPanelView::Bind(Fields& fields) {
  fields("stepText", stepText)("skipButton", skipButton)("panel", panel)("interactiveHintView", interactiveHintView);
}

void GameplayTutorialPanelView::OnEnable() {
  _clicked = skipButton->Clicked.Subscribe([this] { OnSkipButtonClicked(); });
  _interacted = interactiveHintView->HintInteracted.Subscribe([this] { interactiveHintView->HideHint(); });
}

void GameplayTutorialPanelView::OnDisable() {
  _clicked = {};
  _interacted = {};
}

void GameplayTutorialPanelView::SetTutorialStep(int currentStep, int totalSteps) {
  stepText->SetText(fmt::format("{}/{}", currentStep, totalSteps));
}

void GameplayTutorialPanelView::OnSkipButtonClicked() {
  if (std::exchange(_isSkipExplained, true)) return SkipTutorialButtonClicked.Raise();
  HintOpened.Raise();
  interactiveHintView->ShowHint();
}

void GameplayTutorialPopupView::Bind(Fields& fields) {
  BindCommonPanels(fields);
  fields("tutorialPanelView", tutorialPanelView)("localizationTextComponent", localizationTextComponent);
}

}  // namespace game
