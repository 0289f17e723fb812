#include "game/play/Gameplay/Infrastructure/KeyboardKeys.h"

#include "engine/data/Culture.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

// The first session makes the keys. All others on this screen take them over, in order.
void KeyboardKeys::ShowKeys(GameplayKeyboardView& view, std::shared_ptr<LevelModel> level, bool hasArrows) {
  _level = std::move(level);
  const auto lines = _alphabetService.GetKeyboardLines(_level->alphabetLetters, _level->languageCode);
  const bool isNew = _keys.empty();
  size_t position = 0;
  for (size_t line = 0; line < lines.size(); ++line) {
    for (const AlphabetLetterModel* const letter : lines[line]) {
      if (isNew) {
        const char16_t label = letter->cultureInfo->ToUpper(letter->letter);
        _keys.emplace_back().view =
            view.CreateKeyboardLetter(label, static_cast<int>(line), letter->state, _level->levelType);
      } else {
        _keys.at(position).view->SetLetterState(letter->state, _level->levelType);
      }
      Key& key = _keys[position++];
      key.letter = letter;
      key.clicked = key.view->LetterButtonClicked.Subscribe([this, letter](auto&) { OnLetterButtonClicked(*letter); });
    }
  }
  if (isNew) view.AdjustKeysSpacing();
  view.SetActiveArrows(hasArrows);
  _arrowClicked = view.ArrowClicked.Subscribe([this](ArrowDirection direction) { _arrow.Complete(direction); });
}

KeyboardLetterView* KeyboardKeys::FindKey(const AlphabetLetterModel& letter) const {
  for (const Key& key : _keys)
    if (key.letter == &letter) return key.view.Get();
  return nullptr;
}

void KeyboardKeys::ShowState(const AlphabetLetterModel& letter, AlphabetLetterState state) const {
  if (KeyboardLetterView* const key = FindKey(letter)) key->SetLetterState(state, _level->levelType);
}

void KeyboardKeys::OnLetterButtonClicked(const AlphabetLetterModel& letter) {
  if (letter.state == AlphabetLetterState::Completed) return;
  _multimediaController.Play(AudioSoundParams::KeyboardButtonClick, VibrationPattern::LightImpact);
  _key.Complete(letter.letter);
}

void KeyboardKeys::Dispose() {
  _arrowClicked = {};
  for (Key& key : _keys) key.clicked = {};
  _key.Cancel();
  _arrow.Cancel();
}

}  // namespace game
