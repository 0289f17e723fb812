#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"

namespace game {

// The theme of the level, and the button whose bubble tells where the quote comes from.
class GameplayQuoteHintView final : public Component {
 public:
  Event<>& HintActionButtonClicked() { return hintActionButton->Clicked; }
  // The player pressed somewhere while the bubble was open.
  Event<>& HintInteracted() { return hintView->HintInteracted; }

  void Show() { hintAnimator->SetBool("Hidden", false); }
  void Hide() { hintAnimator->SetBool("Hidden", true); }
  // Opens the bubble, and closes it.
  void Open() { hintView->ShowHint(); }
  void Idle() { hintView->HideHint(); }
  void SetHintText(const std::string& text) { hintView->SetHintText(text); }
  void SetThemeText(const std::string& theme);
  void SetHintActionButtonEnabled(bool enabled) { hintActionButton->SetInteractable(enabled); }
  engine::Vector2 GetHintButtonPosition() const;

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Animator> hintAnimator;
  Ref<engine::Button> hintActionButton;
  Ref<InteractiveHintView> hintView;
  Ref<SceneObject> tutorialPlaceholder;
  Ref<engine::Text> themeText;

  static inline const ComponentClass<GameplayQuoteHintView> registered;
};

}  // namespace game
