/*
 * Turns one event of play into the actions that the phrase and the keyboard react to, and joins
 * their tasks into one. Callers change the phrase letter first; the functions here then bring the
 * state of its alphabet letter up to date where needed and fire the actions. The actions carry
 * addresses of the models, so these must live until the returned task has ended.
 */
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

#include "engine/core/Waits.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

using engine::WhenAll;

Task<> ExecuteOpenPhraseLetterActions(const ActionReactorPtr& reactor, PhraseLetterModel& phraseLetter,
                                      const CancellationToken& token) {
  // Fired in a statement of its own, here and below, because C++ doesn't fix the order in which
  // the arguments of WhenAll are evaluated. The phrase is thus told before the keyboard.
  Task<> opened = reactor->ExecuteActionReaction(OpenCorrectPhraseLetterAction{&phraseLetter}, token);
  AlphabetLetterModel& alphabetLetter = *phraseLetter.alphabetLetter;
  // The key is highlighted once per kind. With three E in the phrase, the first one turns E from
  // Active to InProgress and fires both actions; the second finds InProgress and fires only the
  // opening.
  if (alphabetLetter.state != AlphabetLetterState::Active) return opened;
  alphabetLetter.state = AlphabetLetterState::InProgress;
  return WhenAll(std::move(opened),
                 reactor->ExecuteActionReaction(HighlightKeyboardLetterAction{&alphabetLetter}, token));
}

Task<> ExecuteCompleteAlphabetLetterActions(const ActionReactorPtr& reactor, const AlphabetLetterModel& alphabetLetter,
                                            const PhraseLetterModel& lastPhraseLetter, const CancellationToken& token) {
  // Receives all places of the letter along with the one opened last, so that reactions can tell
  // that one from the rest.
  Task<> phrase = reactor->ExecuteActionReaction(
      CompletePhraseLetterAction{alphabetLetter.phraseLetters, &lastPhraseLetter}, token);
  return WhenAll(std::move(phrase),
                 reactor->ExecuteActionReaction(CompleteKeyboardLetterAction{&alphabetLetter}, token));
}

Task<> ExecuteOpenedLetterActions(const ActionReactorPtr& reactor, PhraseLetterModel& opened,
                                  const CancellationToken& token) {
  AlphabetLetterModel& alphabetLetter = *opened.alphabetLetter;
  // The letter must already count as opened here. With three E, the first two take this branch,
  // and the third completes the kind instead of firing a mere opening.
  if (!IsAllAlphabetLettersOpenedInPhrase(alphabetLetter))
    return ExecuteOpenPhraseLetterActions(reactor, opened, token);
  // Changes the model before the actions are fired, so that reactions find the letter completed.
  CompleteAlphabetLetter(alphabetLetter);
  return ExecuteCompleteAlphabetLetterActions(reactor, alphabetLetter, opened, token);
}

Task<> ExecuteIncorrectInputLetterActions(const ActionReactorPtr& reactor, bool mistakesCountChanged,
                                          const PhraseLetterModel& selectedLetter,
                                          const AlphabetLetterModel& inputLetter, const CancellationToken& token) {
  Task<> shown = reactor->ExecuteActionReaction(
      ShowIncorrectPhraseLetterAction{&selectedLetter, &inputLetter, mistakesCountChanged}, token);
  // A key goes out of use only if its letter occurs nowhere in the phrase. In "HELLO", typing X
  // for the H disables X, while a wrong L stays usable because it is needed later.
  if (!inputLetter.phraseLetters.empty()) return shown;
  return WhenAll(std::move(shown), reactor->ExecuteActionReaction(DisableKeyboardLetterAction{&inputLetter}, token));
}

Task<> ExecuteSelectPhrasePartHintLetterActions(const ActionReactorPtr& reactor,
                                                const std::shared_ptr<const PhrasePartHintModel>& hint,
                                                const CancellationToken& token) {
  // The letters are selected before the hint is shown. The actions share ownership of the hint, so
  // it lives as long as they do.
  Task<> selected = reactor->ExecuteActionReaction(SelectPhrasePartHintLettersAction{hint}, token);
  return WhenAll(std::move(selected), reactor->ExecuteActionReaction(ShowPhrasePartHintAction{hint, false}, token));
}

Task<> ExecuteDeselectPhrasePartHintLetterActions(const ActionReactorPtr& reactor,
                                                  const std::shared_ptr<const PhrasePartHintModel>& hint,
                                                  const CancellationToken& token) {
  // Mirrors the selection: first the letters are released, then the hint is hidden.
  Task<> deselected = reactor->ExecuteActionReaction(DeselectPhrasePartHintLettersAction{hint}, token);
  return WhenAll(std::move(deselected), reactor->ExecuteActionReaction(HidePhrasePartHintAction{hint}, token));
}

}  // namespace game
