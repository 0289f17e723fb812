#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerKeyboardPresenter.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

void GameplayMultiplayerKeyboardPresenter::Initialize(GameplayMultiplayerKeyboardView& view,
                                                      std::shared_ptr<ISynchronizedGameSession> session) {
  _view = view;
  _session = std::move(session);
  _keys->Show(*view.keyboardView, *_session, _settings.IsArrowsAvailable());
}

KeyboardLetterView* GameplayMultiplayerKeyboardPresenter::KeyOf(char16_t letter) const {
  const auto* const found = Find(_session->Level()->alphabetLetters, letter, &AlphabetLetterModel::letter);
  if (!found) throw std::out_of_range("A letter was asked for that is not in the alphabet.");
  return _keys->FindKey(*found);
}

engine::Vector2 GameplayMultiplayerKeyboardPresenter::GetLetterPosition(char16_t letter) {
  const KeyboardLetterView* const key = KeyOf(letter);
  return key ? key->GetRect().WorldPosition() : engine::Vector2();
}

void GameplayMultiplayerKeyboardPresenter::SimulateLetterButtonClick(char16_t letter) {
  if (KeyboardLetterView* const key = KeyOf(letter)) key->SimulateLetterButtonClick();
}

void GameplayMultiplayerKeyboardPresenter::UpdateKeyboard() {
  for (const AlphabetLetterModel& letter : _session->Level()->alphabetLetters) _keys->ShowState(letter, letter.state);
}

}  // namespace game
