/*
 * Declares the builder of phrase hints, which relies on the alphabet storage to tell letters from
 * other characters.
 */
#pragma once

#include "game/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/LevelsModule/Infrastructure/IPhrasePartHintService.h"

namespace game {

class PhrasePartHintService final : public IPhrasePartHintService {
 public:
  explicit PhrasePartHintService(IAlphabetStorage& alphabetStorage) : _alphabetStorage(alphabetStorage) {}

  // Hints are built from pointers into the caller's letter vector, so it must not reallocate while
  // they are used.
  std::vector<std::shared_ptr<PhrasePartHintModel>> CreateHints(
      std::u16string_view phrase, const std::string& languageCode, std::vector<PhraseLetterModel>& phraseLetterModels,
      const std::vector<PhrasePartHintConfig>& phrasePartHints) override;

 private:
  IAlphabetStorage& _alphabetStorage;
};

}  // namespace game
