#pragma once

#include <vector>

#include "game/levels/LevelsModule/Infrastructure/PhraseLetterModel.h"

namespace game {

enum class PaperState { Completed, InProgress };

inline PaperState ToPaperState(std::string_view text) { return FromName<PaperState>(text); }

// A code on a corner paper, with the letters that were hidden behind it when the paper was made.
struct PaperLettersModel {
  int code;
  std::vector<PhraseLetterModel*> letters;
};

// A paper in the corner that tells some codes and their letters.
struct PaperModel {
  PaperState state = PaperState::InProgress;
  std::vector<PaperLettersModel> letters;
};

struct CornerPaperModel {
  std::vector<PaperModel> papers;
};

}  // namespace game
