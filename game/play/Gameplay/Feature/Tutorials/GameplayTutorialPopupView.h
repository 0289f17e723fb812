#pragma once

#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"

namespace game {

// How far the first lesson is, and the way out of it: the first press on it only explains, every later one skips.
class GameplayTutorialPanelView final : public engine::Component {
 public:
  engine::Event<> SkipTutorialButtonClicked;
  engine::Event<> HintOpened;

  void SetTutorialStep(int currentStep, int totalSteps);
  void DisableSkipButton() { skipButton->SetInteractable(false); }
  void HidePanel() { panel->SetActive(false); }

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnSkipButtonClicked();

  engine::Ref<engine::Text> stepText;
  engine::Ref<engine::Button> skipButton;
  engine::Ref<engine::SceneObject> panel;
  engine::Ref<InteractiveHintView> interactiveHintView;

  bool _isSkipExplained = false;
  engine::Subscription _clicked;
  engine::Subscription _interacted;

  static inline const engine::ComponentClass<GameplayTutorialPanelView> registered;
};

// The play screen of the first level: fewer panels, and that of the lesson.
class GameplayTutorialPopupView final : public GameplayPopupView {
 public:
  void Bind(engine::Fields& fields) override;

  engine::Ref<GameplayTutorialPanelView> tutorialPanelView;
  engine::Ref<LocalizationTextComponent> localizationTextComponent;

  static inline const engine::ComponentClass<GameplayTutorialPopupView> registered;
};

}  // namespace game
