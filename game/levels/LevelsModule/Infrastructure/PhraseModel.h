#pragma once

#include <string>

#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"

namespace game {

// A hint that belongs to a part of the phrase.
struct PhrasePartHintModel {
  PhrasePartHintModel(std::vector<PhraseLetterModel*> letters, std::string hint)
      : letters(std::move(letters)), hint(std::move(hint)) {}

  bool ContainsLetter(const PhraseLetterModel& letter) const;
  // No letter of the part waits for its letter; blocked ones count as opened.
  bool IsAllLettersOpened() const;

  const std::vector<PhraseLetterModel*> letters;  // in phrase order
  const std::string hint;
};

// The phrase to solve: its letters, the lines in which it is shown, and its hints.
struct PhraseModel {
  PhraseModel(std::vector<PhraseLetterModel> letters, std::vector<PhraseLineModel> lines,
              std::vector<std::shared_ptr<PhrasePartHintModel>> hints)
      : letters(std::move(letters)), lines(std::move(lines)), hints(std::move(hints)) {}
  PhraseModel(PhraseModel&&) = default;

  // The first hint that covers the letter, or nothing.
  std::shared_ptr<PhrasePartHintModel> TryGetHintForLetterIndex(int letterIndex) const;

  std::vector<PhraseLetterModel> letters;
  std::vector<PhraseLineModel> lines;
  std::vector<std::shared_ptr<PhrasePartHintModel>> hints;  // those still in play
  int carriageIndex = 0;                                    // the selected letter
};

}  // namespace game
