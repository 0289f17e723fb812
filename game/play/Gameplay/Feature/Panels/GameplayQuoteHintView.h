#pragma once

#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"

namespace game {

// The theme of the level, and the button whose bubble tells where the quote comes from.
class GameplayQuoteHintView final : public engine::Component {
 public:
  engine::Event<>& HintActionButtonClicked() { return hintActionButton->Clicked; }
  // The player pressed somewhere while the bubble was open.
  engine::Event<>& HintInteracted() { return hintView->HintInteracted; }

  void Show() { hintAnimator->SetBool("Hidden", false); }
  void Hide() { hintAnimator->SetBool("Hidden", true); }
  // Opens the bubble, and closes it.
  void Open() { hintView->ShowHint(); }
  void Idle() { hintView->HideHint(); }
  void SetHintText(const std::string& text) { hintView->SetHintText(text); }
  void SetThemeText(const std::string& theme);
  void SetHintActionButtonEnabled(bool enabled) { hintActionButton->SetInteractable(enabled); }
  engine::Vector2 GetHintButtonPosition() const;

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Animator> hintAnimator;
  engine::Ref<engine::Button> hintActionButton;
  engine::Ref<InteractiveHintView> hintView;
  engine::Ref<engine::SceneObject> tutorialPlaceholder;
  engine::Ref<engine::Text> themeText;

  static inline const engine::ComponentClass<GameplayQuoteHintView> registered;
};

}  // namespace game
