#pragma once

#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"

namespace game {

// Places a plain letter block on every letter that is still free.
class PhraseBlockLetterFactory final : public ISpecificPhraseBlockFactory {
 public:
  void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) override;
};

}  // namespace game
