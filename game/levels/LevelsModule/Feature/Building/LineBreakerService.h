#pragma once

#include "game/levels/LevelsModule/Infrastructure/ILineBreakerService.h"

namespace game {

class LineBreakerService final : public ILineBreakerService {
 public:
  std::vector<std::u16string> BreakIntoLines(std::u16string_view phrase, int maxLineLength) override;

 private:
  // How many characters stay together at the end of a cut word.
  static constexpr int MinCharactersForNewLineBreak = 2;

  static std::vector<std::u16string_view> CutLongWord(std::u16string_view word, int maxPieceLength);
};

}  // namespace game
