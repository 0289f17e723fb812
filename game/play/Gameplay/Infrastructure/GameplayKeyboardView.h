#pragma once

#include "engine/animation/TweenComponent.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/Group.h"
#include "engine/templates/Asset.h"
#include "game/base/GameCommon/Infrastructure/ArrowDirection.h"
#include "game/play/Gameplay/Infrastructure/KeyboardLetterView.h"

namespace game {

// How keys stand in the lines of a keyboard whose longest line has so many of them.
struct KeyboardLettersSpacingConfig {
  int lettersInLine = 0;
  float spacing = 0;
  float keyWidth = 0;

  void Bind(engine::Fields& fields);
};

// The buttons that move the selection, and the places that they take.
struct ArrowData {
  engine::Ref<engine::Button> leftArrowButton;
  engine::Ref<engine::Button> rightArrowButton;
  engine::Ref<engine::SceneObject> leftArrowContainer;
  engine::Ref<engine::SceneObject> rightArrowContainer;

  void Bind(engine::Fields& fields);
};

// The lines of keys at the lower edge of the play screen.
class GameplayKeyboardView : public engine::Component {
 public:
  engine::Event<ArrowDirection> ArrowClicked;

  // Adds a key at the end of a line.
  engine::Ref<KeyboardLetterView> CreateKeyboardLetter(char16_t letter, int lineIndex, AlphabetLetterState state,
                                                       LevelType levelType);
  void SetActiveArrows(bool isActive);
  // Makes the longest line fit, once all keys are there.
  void AdjustKeysSpacing();
  // Ends when the keyboard has come up; it goes at once.
  engine::Task<> SetActiveAsync(bool isActive, engine::CancellationToken token);

  void Bind(engine::Fields& fields) override;
  void Inject(engine::Container& container) override { _container = &container; }
  void OnEnable() override;
  void OnDisable() override;

 private:
  std::vector<engine::Ref<engine::CanvasGroup>> canvasGroups;
  std::vector<engine::Ref<engine::TweenComponent>> showKeyboardAnimation;
  engine::Asset<KeyboardLetterView> keyboardLetterPrefab;
  std::vector<engine::Ref<engine::HorizontalGroup>> keyboardLineContainers;
  std::vector<KeyboardLettersSpacingConfig> keyboardLettersSpacingConfigs;
  ArrowData arrowData;

  engine::Container* _container = nullptr;
  engine::Subscription _leftClicked;
  engine::Subscription _rightClicked;

  static inline const engine::ComponentClass<GameplayKeyboardView> registered;
};

}  // namespace game
