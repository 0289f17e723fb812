#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"

namespace game {

// Places a text block for every character that is no letter.
class PhraseBlockTextFactory final : public ISpecificPhraseBlockFactory {
 public:
  explicit PhraseBlockTextFactory(IAlphabetStorage& alphabetStorage) : _alphabetStorage(alphabetStorage) {}
  void CreatePhraseBlocks(PhraseConfig& phraseConfig, PhraseBlocks& blocks) override;

 private:
  IAlphabetStorage& _alphabetStorage;
};

}  // namespace game
