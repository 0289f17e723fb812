#include "game/play/Gameplay/Feature/Panels/GameplayKeyboardPresenter.h"

#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "engine/scene/Rect.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void GameplayKeyboardPresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _reactions.clear();
  _gameSession = std::move(gameSession);
  ShowKeys();
  _view->SetActiveArrows(_gameplaySettingModel.IsArrowsAvailable());
  _arrowClicked = _view->ArrowClicked.Subscribe([this](ArrowDirection direction) { _arrow.Complete(direction); });
  AnimateKeyOn<CompleteKeyboardLetterAction>(AlphabetLetterState::Completed);
  AnimateKeyOn<HighlightKeyboardLetterAction>(AlphabetLetterState::InProgress);
  AnimateKeyOn<DisableKeyboardLetterAction>(AlphabetLetterState::Completed);
}

// The first session makes the keys. All others on this screen have the same alphabet and take them over, in order.
void GameplayKeyboardPresenter::ShowKeys() {
  LevelModel& level = *_gameSession->Level();
  const auto lines = _alphabetService.GetKeyboardLines(level.alphabetLetters, level.languageCode);
  const bool isNew = _keys.empty();
  size_t position = 0;
  for (size_t line = 0; line < lines.size(); ++line) {
    for (const AlphabetLetterModel* const letter : lines[line]) {
      if (isNew) {
        const char16_t label = letter->cultureInfo->ToUpper(letter->letter);
        _keys.emplace_back().view =
            _view->CreateKeyboardLetter(label, static_cast<int>(line), letter->state, level.levelType);
      } else {
        _keys.at(position).view->SetLetterState(letter->state, level.levelType);
      }
      Key& key = _keys[position++];
      key.letter = letter;
      key.clicked = key.view->LetterButtonClicked.Subscribe([this, letter](auto&) { OnLetterButtonClicked(*letter); });
    }
  }
  if (isNew) _view->AdjustKeysSpacing();
}

template <class Action>
void GameplayKeyboardPresenter::AnimateKeyOn(AlphabetLetterState state) {
  _reactions.push_back(
      _gameSession->RegisterActionReaction<Action>([this, state](Action action, CancellationToken token) {
        KeyboardLetterView* const key = FindKey(*action.letter);
        if (!key) return CompletedTask();
        return key->AnimateStateAsync(state, _gameSession->Level()->levelType, std::move(token));
      }));
}

KeyboardLetterView* GameplayKeyboardPresenter::FindKey(const AlphabetLetterModel& letter) const {
  for (const Key& key : _keys)
    if (key.letter == &letter) return key.view.Get();
  return nullptr;
}

void GameplayKeyboardPresenter::PressLetter(const AlphabetLetterModel& alphabetLetter) {
  if (KeyboardLetterView* const key = FindKey(alphabetLetter)) key->SimulateLetterButtonClick();
}

engine::Vector2 GameplayKeyboardPresenter::GetLetterPosition(const AlphabetLetterModel& alphabetLetter) {
  if (const KeyboardLetterView* const key = FindKey(alphabetLetter)) return key->GetRect().WorldPosition();
  throw std::invalid_argument("Letter view not found for letter: " + engine::ToUtf8({&alphabetLetter.letter, 1}));
}

void GameplayKeyboardPresenter::ShowInProgressKeysAs(AlphabetLetterState state) {
  for (const Key& key : _keys)
    if (key.letter->state == AlphabetLetterState::InProgress)
      key.view->SetLetterState(state, _gameSession->Level()->levelType);
}

void GameplayKeyboardPresenter::OnLetterButtonClicked(const AlphabetLetterModel& letter) {
  if (letter.state == AlphabetLetterState::Completed) return;
  _multimediaController.PlaySound(AudioSoundParams::KeyboardButtonClick);
  _multimediaController.PlayHapticFeedback(VibrationPattern::LightImpact);
  _key.Complete(letter.letter);
}

void GameplayKeyboardPresenter::Dispose() {
  _arrowClicked = {};
  for (Key& key : _keys) key.clicked = {};
  _key.Cancel();
  _arrow.Cancel();
}

}  // namespace game
