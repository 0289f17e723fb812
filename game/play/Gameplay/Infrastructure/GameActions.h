#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/play/Gameplay/Infrastructure/IActionReactor.h"

// The records of what happened in play. What they point to lives as long as the session's reactor; a reaction that
// starts something of its own takes copies of what it needs.
namespace game {

// A letter was opened, others of its kind are still hidden.
struct OpenCorrectPhraseLetterAction {
  const PhraseLetterModel* letter;
};
// The first letter of its kind was opened.
struct HighlightKeyboardLetterAction {
  const AlphabetLetterModel* letter;
};
// All letters of a kind are solved.
struct CompletePhraseLetterAction {
  std::vector<PhraseLetterModel*> phraseLetters;
  const PhraseLetterModel* lastOpenedPhraseLetter;
};
struct CompleteKeyboardLetterAction {
  const AlphabetLetterModel* letter;
};
// A wrong letter was typed for the selected one.
struct ShowIncorrectPhraseLetterAction {
  const PhraseLetterModel* letter;
  const AlphabetLetterModel* enteredLetter;
  bool useFlyAnimation;  // it counted as a mistake
};
// A letter was typed that the phrase does not have.
struct DisableKeyboardLetterAction {
  const AlphabetLetterModel* letter;
};
struct UpdateMistakesCountAction {
  int mistakesCount;
};
// Another letter is selected; `fromIndex` is -1 where there is none before.
struct MoveCarriageAction {
  int toIndex;
  int fromIndex;
};
struct ScrollPhraseToLineAction {
  int toIndex;
};
struct UpdateUsedBoosterAction {
  std::string boosterId;
};
struct OpenTooltipQuoteAction {};
struct TournamentWinStreakSavedAction {};

// The selection entered or left the letters of a hint.
struct SelectPhrasePartHintLettersAction {
  std::shared_ptr<const PhrasePartHintModel> hint;
};
struct DeselectPhrasePartHintLettersAction {
  std::shared_ptr<const PhrasePartHintModel> hint;
};
struct ShowPhrasePartHintAction {
  std::shared_ptr<const PhrasePartHintModel> hint;
  bool restore;  // it comes back after a mistake
};
struct HidePhrasePartHintAction {
  std::shared_ptr<const PhrasePartHintModel> hint;
};
// Every letter of the hint is open.
struct HidePhrasePartHintLettersAction {
  std::shared_ptr<const PhrasePartHintModel> hint;
};

struct CompleteCornerPaperAction {
  const PaperModel* paperModel;
};

// Blockers. `blockInput`: the selection has just jumped onto the freed letter. `playSound`: the first of its kind that
// this move changes.
struct CompleteSingleLockerAction {
  const LockerPhraseBlockModel* block;
  const PhraseLetterModel* letter;
  bool blockInput;
};
struct UnlockLockerSideAction {
  const LockerPhraseBlockModel* block;
  const PhraseLetterModel* letter;
  LockerSideState side;
};
struct CompleteDoubleLockerAction {
  const LockerPhraseBlockModel* block;
  const PhraseLetterModel* letter;
  LockerSideState side;
  bool blockInput;
};
struct UpdateCountdownCounterAction {
  const CountdownPhraseBlockModel* block;
  const PhraseLetterModel* letter;
  bool blockInput;
  int previousValue;
  int newValue;
  bool playSound;
};
struct CompleteCountdownAction {
  const CountdownPhraseBlockModel* block;
  const PhraseLetterModel* letter;
  bool blockInput;
  bool playSound;
};
struct CompleteScratchAction {
  const ScratchPhraseBlockModel* block;
  const PhraseLetterModel* letter;
  bool playSound;
};

}  // namespace game
