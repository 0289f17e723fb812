#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// One key of the keyboard. Its look tells how far its letter is solved.
class KeyboardLetterView final : public engine::Component {
 public:
  engine::Event<KeyboardLetterView&> LetterButtonClicked;

  void Initialize(char16_t letter, AlphabetLetterState state, LevelType levelType);
  // At once.
  void SetLetterState(AlphabetLetterState state, LevelType levelType);
  // So late that the press is seen before; ends with the animation.
  engine::Task<> AnimateStateAsync(AlphabetLetterState state, LevelType levelType, engine::CancellationToken token);
  // As if it were tapped.
  void SimulateLetterButtonClick() { letterButton->Click(); }

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicked = {}; }

 private:
  void OnLetterButtonClick();
  // Called by the animation with the name of a look and of a text style.
  void ShowAs(const std::string& name);

  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Button> letterButton;
  engine::Ref<engine::Text> letterText;
  engine::Subscription _clicked;

  static inline const engine::ComponentClass<KeyboardLetterView> registered;
};

}  // namespace game
