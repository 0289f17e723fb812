#pragma once

#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"

namespace game {

// Places plain letter blocks in the picture's part of the phrase, so that no blocker falls there.
class PhraseBlockPictureFactory final : public ISpecificPhraseBlockFactory {
 public:
  void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) override;
};

}  // namespace game
