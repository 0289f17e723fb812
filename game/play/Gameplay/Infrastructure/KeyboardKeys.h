#pragma once

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/levels/LevelsModule/Infrastructure/IAlphabetService.h"
#include "game/play/Gameplay/Infrastructure/GameActions.h"
#include "game/play/Gameplay/Infrastructure/GameplayKeyboardView.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"
#include "game/play/Gameplay/Infrastructure/Reactions.h"

namespace game {

// The keys of a play screen: they follow their letters, and what the player types on them goes to whoever waits for it.
class KeyboardKeys final : public Object {
 public:
  KeyboardKeys(IAlphabetService& alphabetService, IMultimediaController& multimediaController)
      : _alphabetService(alphabetService), _multimediaController(multimediaController) {}

  // Shows the alphabet of a session, and follows what happens to its letters. All sessions of a screen have the same
  // alphabet.
  template <class Session>
  void Show(GameplayKeyboardView& view, Session& session, bool hasArrows) {
    _reactions.Clear();
    ShowKeys(view, session.Level(), hasArrows);
    _reactions.Add(session, *this, &KeyboardKeys::AnimateKey<CompleteKeyboardLetterAction>);
    _reactions.Add(session, *this, &KeyboardKeys::AnimateKey<HighlightKeyboardLetterAction>);
    _reactions.Add(session, *this, &KeyboardKeys::AnimateKey<DisableKeyboardLetterAction>);
  }
  void Dispose();

  Task<char16_t> WaitForKey(CancellationToken token) { return _key.Wait(std::move(token)); }
  Task<ArrowDirection> WaitForArrows(CancellationToken token) { return _arrow.Wait(std::move(token)); }

  // Null where the letter has no key.
  KeyboardLetterView* FindKey(const AlphabetLetterModel& letter) const;
  // At once.
  void ShowState(const AlphabetLetterModel& letter, AlphabetLetterState state) const;

 private:
  struct Key {
    Ref<KeyboardLetterView> view;
    const AlphabetLetterModel* letter;
    Subscription clicked;
  };

  template <class Action>
  Task<> AnimateKey(Action action, CancellationToken token) {
    KeyboardLetterView* const key = FindKey(*action.letter);
    if (!key) return CompletedTask();
    return key->AnimateStateAsync(action.letter->state, _level->levelType, std::move(token));
  }
  void ShowKeys(GameplayKeyboardView& view, std::shared_ptr<LevelModel> level, bool hasArrows);
  void OnLetterButtonClicked(const AlphabetLetterModel& letter);

  IAlphabetService& _alphabetService;
  IMultimediaController& _multimediaController;
  std::shared_ptr<LevelModel> _level;
  std::vector<Key> _keys;  // line by line
  Reactions _reactions;
  Subscription _arrowClicked;
  PlayerInput<char16_t> _key;
  PlayerInput<ArrowDirection> _arrow;
};

}  // namespace game
