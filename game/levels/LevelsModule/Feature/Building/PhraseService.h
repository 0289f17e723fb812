#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/LevelsModule/Feature/Blocks/ISpecificPhraseBlockFactory.h"
#include "game/levels/LevelsModule/Infrastructure/IPhrasePartHintService.h"

namespace game {

class PhraseService final : public IPhraseService {
 public:
  // The factories place their blocks in this order.
  PhraseService(IAlphabetStorage& alphabetStorage, IPhrasePartHintService& phrasePartHintService,
                std::vector<ISpecificPhraseBlockFactory*> phraseBlockFactories)
      : _alphabetStorage(alphabetStorage),
        _phrasePartHintService(phrasePartHintService),
        _phraseBlockFactories(std::move(phraseBlockFactories)) {}

  std::vector<PhraseLetterModel> CreatePhraseLetters(std::u16string_view phrase,
                                                     const std::vector<std::u16string>& lines,
                                                     const std::string& languageCode, const RawIndexes& cipherIndices,
                                                     const AlphabetLettersWithDiacritics& alphabetLetters) override;
  PhraseModel CreatePhraseModel(PhraseConfig phraseConfig) override;

 private:
  IAlphabetStorage& _alphabetStorage;
  IPhrasePartHintService& _phrasePartHintService;
  std::vector<ISpecificPhraseBlockFactory*> _phraseBlockFactories;
};

}  // namespace game
