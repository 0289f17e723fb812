#pragma once

#include "game/play/Gameplay/Feature/Screen/GameplayPopupView.h"

namespace game {

// How far the first lesson is, and the way out of it: the first press on it only explains, every later one skips.
class GameplayTutorialPanelView final : public Component {
 public:
  Event<> SkipTutorialButtonClicked;
  Event<> HintOpened;

  void SetTutorialStep(int currentStep, int totalSteps);
  void DisableSkipButton() { skipButton->SetInteractable(false); }
  void HidePanel() { panel->SetActive(false); }

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void OnSkipButtonClicked();

  Ref<engine::Text> stepText;
  Ref<engine::Button> skipButton;
  Ref<SceneObject> panel;
  Ref<InteractiveHintView> interactiveHintView;

  bool _isSkipExplained = false;
  Subscription _clicked;
  Subscription _interacted;

  static inline const ComponentClass<GameplayTutorialPanelView> registered;
};

// The play screen of the first level: fewer panels, and that of the lesson.
class GameplayTutorialPopupView final : public GameplayPopupView {
 public:
  void Bind(Fields& fields) override;

  Ref<GameplayTutorialPanelView> tutorialPanelView;
  Ref<LocalizationTextComponent> localizationTextComponent;

  static inline const ComponentClass<GameplayTutorialPopupView> registered;
};

}  // namespace game
