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

  void Bind(Fields& fields);
};

// The buttons that move the selection, and the places that they take.
struct ArrowData {
  Ref<engine::Button> leftArrowButton;
  Ref<engine::Button> rightArrowButton;
  Ref<SceneObject> leftArrowContainer;
  Ref<SceneObject> rightArrowContainer;

  void Bind(Fields& fields);
};

// The lines of keys at the lower edge of the play screen.
class GameplayKeyboardView : public Component {
 public:
  Event<ArrowDirection> ArrowClicked;

  // Adds a key at the end of a line.
  Ref<KeyboardLetterView> CreateKeyboardLetter(char16_t letter, int lineIndex, AlphabetLetterState state,
                                               LevelType levelType);
  void SetActiveArrows(bool isActive);
  // Makes the longest line fit, once all keys are there.
  void AdjustKeysSpacing();
  // Ends when the keyboard has come up; it goes at once.
  Task<> SetActiveAsync(bool isActive, CancellationToken token);
  void ShowClosed(bool isClosed);

  void Bind(Fields& fields) override;
  void Inject(engine::Container& container) override { _container = &container; }
  void OnEnable() override;
  void OnDisable() override;

 private:
  std::vector<Ref<engine::CanvasGroup>> canvasGroups;
  std::vector<Ref<engine::TweenComponent>> showKeyboardAnimation;
  Asset<KeyboardLetterView> keyboardLetterPrefab;
  std::vector<Ref<engine::HorizontalGroup>> keyboardLineContainers;
  std::vector<KeyboardLettersSpacingConfig> keyboardLettersSpacingConfigs;
  ArrowData arrowData;

  engine::Container* _container = nullptr;
  Subscription _leftClicked;
  Subscription _rightClicked;

  static inline const ComponentClass<GameplayKeyboardView> registered;
};

}  // namespace game
