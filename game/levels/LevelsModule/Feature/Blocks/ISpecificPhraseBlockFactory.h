#pragma once

#include "game/levels/LevelsModule/Infrastructure/IPhraseService.h"

namespace game {

// The blocks of a phrase, one for each character of its display lines; null where a place is still free.
using PhraseBlocks = std::vector<std::unique_ptr<PhraseBlockModel>>;

// Places blocks of one kind in the free places, and changes the letters under them.
class ISpecificPhraseBlockFactory {
 public:
  virtual ~ISpecificPhraseBlockFactory() = default;
  virtual void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) = 0;
};

}  // namespace game
