#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// One key of the keyboard. Its look tells how far its letter is solved.
class KeyboardLetterView final : public Component {
 public:
  Event<KeyboardLetterView&> LetterButtonClicked;

  void Initialize(char16_t letter, AlphabetLetterState state, LevelType levelType);
  // At once.
  void SetLetterState(AlphabetLetterState state, LevelType levelType);
  // So late that the press is seen before; ends with the animation.
  Task<> AnimateStateAsync(AlphabetLetterState state, LevelType levelType, CancellationToken token);
  // As if it were tapped.
  void SimulateLetterButtonClick() { letterButton->Click(); }

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicked = {}; }

 private:
  void OnLetterButtonClick();
  // Called by the animation with the name of a look and of a text style.
  void ShowAs(const std::string& name);

  Ref<engine::Animator> animator;
  Ref<engine::Button> letterButton;
  Ref<engine::Text> letterText;
  Subscription _clicked;

  static inline const ComponentClass<KeyboardLetterView> registered;
};

}  // namespace game
