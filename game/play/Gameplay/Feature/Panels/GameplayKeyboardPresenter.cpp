#include "game/play/Gameplay/Feature/Panels/GameplayKeyboardPresenter.h"

#include "engine/data/Unicode.h"
#include "engine/scene/Rect.h"

namespace game {

void GameplayKeyboardPresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _gameSession = std::move(gameSession);
  _keys->Show(*_view, *_gameSession, _gameplaySettingModel.IsArrowsAvailable());
}

void GameplayKeyboardPresenter::PressLetter(const AlphabetLetterModel& alphabetLetter) {
  if (KeyboardLetterView* const key = _keys->FindKey(alphabetLetter)) key->SimulateLetterButtonClick();
}

engine::Vector2 GameplayKeyboardPresenter::GetLetterPosition(const AlphabetLetterModel& alphabetLetter) {
  if (const KeyboardLetterView* const key = _keys->FindKey(alphabetLetter)) return key->GetRect().WorldPosition();
  throw std::invalid_argument("Letter view not found for letter: " + engine::ToUtf8({&alphabetLetter.letter, 1}));
}

void GameplayKeyboardPresenter::ShowInProgressKeysAs(AlphabetLetterState state) {
  for (const AlphabetLetterModel& letter : _gameSession->Level()->alphabetLetters)
    if (letter.state == AlphabetLetterState::InProgress) _keys->ShowState(letter, state);
}

}  // namespace game
