#pragma once

#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"
#include "game/levels/LevelsModule/Infrastructure/IScratchesService.h"

namespace game {

// Covers all letters of some codes with scratch cards.
class PhraseBlockScratchFactory final : public ISpecificPhraseBlockFactory {
 public:
  explicit PhraseBlockScratchFactory(IScratchesService& scratchesService) : _scratchesService(scratchesService) {}
  void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) override;

 private:
  IScratchesService& _scratchesService;
};

}  // namespace game
