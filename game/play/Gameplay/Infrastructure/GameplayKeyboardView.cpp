#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/TweenHelper.h"

namespace game {

void KeyboardLettersSpacingConfig::Bind(Fields& fields) {
  fields("lettersInLine", lettersInLine)("spacing", spacing)("keyWidth", keyWidth);
}

void ArrowData::Bind(Fields& fields) {
  fields("leftArrowButton", leftArrowButton)("rightArrowButton", rightArrowButton);
  fields("leftArrowContainer", leftArrowContainer)("rightArrowContainer", rightArrowContainer);
}

void GameplayKeyboardView::Bind(Fields& fields) {
  fields("canvasGroups", canvasGroups)("showKeyboardAnimation", showKeyboardAnimation);
  fields("keyboardLetterPrefab", keyboardLetterPrefab)("keyboardLineContainers", keyboardLineContainers);
  fields("keyboardLettersSpacingConfigs", keyboardLettersSpacingConfigs)("arrowData", arrowData);
}

void GameplayKeyboardView::OnEnable() {
  _leftClicked = arrowData.leftArrowButton->Clicked.Subscribe([this] { ArrowClicked.Raise(ArrowDirection::Left); });
  _rightClicked = arrowData.rightArrowButton->Clicked.Subscribe([this] { ArrowClicked.Raise(ArrowDirection::Right); });
}

void GameplayKeyboardView::OnDisable() {
  _leftClicked = {};
  _rightClicked = {};
}

Ref<KeyboardLetterView> GameplayKeyboardView::CreateKeyboardLetter(char16_t letter, int lineIndex,
                                                                   AlphabetLetterState state, LevelType levelType) {
  const Ref<KeyboardLetterView> key =
      engine::Instantiate(*_container, keyboardLetterPrefab, keyboardLineContainers.at(lineIndex)->Owner());
  key->Initialize(letter, state, levelType);
  return key;
}

void GameplayKeyboardView::SetActiveArrows(bool isActive) {
  arrowData.leftArrowContainer->SetActive(isActive);
  arrowData.rightArrowContainer->SetActive(isActive);
}

void GameplayKeyboardView::AdjustKeysSpacing() {
  int longest = 0;
  for (const auto& line : keyboardLineContainers) longest = std::max(longest, line->Owner().ChildCount());
  const auto config =
      std::find_if(keyboardLettersSpacingConfigs.begin(), keyboardLettersSpacingConfigs.end(),
                   [longest](const KeyboardLettersSpacingConfig& c) { return c.lettersInLine == longest; });
  if (config == keyboardLettersSpacingConfigs.end()) return;
  for (const auto& line : keyboardLineContainers) {
    line->SetSpacing(config->spacing);
    for (int i = 0; i < line->Owner().ChildCount(); ++i) {
      engine::Rect& key = line->Owner().Child(i).GetRect();
      key.SetSize({config->keyWidth, key.Size().y});
    }
  }
}

Task<> GameplayKeyboardView::SetActiveAsync(bool isActive, CancellationToken token) {
  if (isActive) return TweenHelper::PlayAsync(showKeyboardAnimation, engine::OnCancel::Complete, std::move(token));
  for (const auto& group : canvasGroups) group->SetAlpha(0);
  return CompletedTask();
}

void GameplayKeyboardView::ShowClosed(bool isClosed) {
  for (const auto& group : canvasGroups) group->SetAlpha(isClosed ? 0.4f : 1);
}

}  // namespace game
