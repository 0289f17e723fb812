#pragma once

#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"

namespace game {

// Places no blocks: it writes the codes of some letters on the level's corner papers.
class PhraseBlockCornerPaperFactory final : public ISpecificPhraseBlockFactory {
 public:
  void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) override;

 private:
  static constexpr size_t MaxLettersCount = 8;
  static constexpr size_t OnePaperLetterCount = 2;
};

}  // namespace game
