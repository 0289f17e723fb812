#pragma once

#include "game/base/Helpers/Infrastructure/EnumNames.h"

namespace game {

struct AlphabetLetterModel;

// Hidden: shows its code and waits for its letter. Opened: shows its letter, while others of its kind are still hidden.
// Completed: all of its kind are solved. Blocked: cannot be typed until its locker or countdown is done.
enum class PhraseLetterState { Hidden, Opened, Completed, Blocked };

inline PhraseLetterState ToPhraseLetterState(std::string_view text) { return FromName<PhraseLetterState>(text); }

// One letter of the phrase, as a slot to solve.
struct PhraseLetterModel {
  PhraseLetterModel(char16_t letter, int index, AlphabetLetterModel& alphabetLetter, PhraseLetterState state)
      : state(state), letter(letter), index(index), alphabetLetter(&alphabetLetter) {}
  PhraseLetterModel(PhraseLetterModel&&) = default;  // others point to it, so it is never copied

  bool IsOpenedOrCompleted() const {
    return state == PhraseLetterState::Opened || state == PhraseLetterState::Completed;
  }

  PhraseLetterState state;
  char16_t letter;                      // as written, with its case and diacritic
  int index;                            // among the letters of the phrase
  int rawIndex = 0;                     // among the characters of its text
  int blockIndex = 0;                   // among the characters of all display lines
  int lineIndex = 0;                    // the display line
  AlphabetLetterModel* alphabetLetter;  // the main letter that it belongs to
};

}  // namespace game
