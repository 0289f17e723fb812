#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

namespace game {

// Marks characters of a phrase by their position in the text.
using RawIndexes = std::vector<bool>;

// What a phrase is made of.
struct PhraseConfig {
  const LevelLocalizationConfig& localizationConfig;
  MechanicType mechanics;
  const std::string& languageCode;
  std::vector<std::u16string> lines;
  std::vector<PhraseLetterModel> phraseLetterModels;
  PictureModel* pictureModel = nullptr;
  CornerPaperModel* cornerPaperModel = nullptr;  // its papers are made with the phrase
  RawIndexes initialOpenedLetterRawIndexes;      // letters that only the corner paper hides
};

// Makes the letters of a phrase, and its lines of blocks with the blockers among them.
class IPhraseService {
 public:
  virtual ~IPhraseService() = default;

  // The letters at the marked positions start hidden, all others opened.
  virtual std::vector<PhraseLetterModel> CreatePhraseLetters(std::u16string_view phrase,
                                                             const std::vector<std::u16string>& lines,
                                                             const std::string& languageCode,
                                                             const RawIndexes& cipherIndices,
                                                             const AlphabetLettersWithDiacritics& alphabetLetters) = 0;
  virtual PhraseModel CreatePhraseModel(PhraseConfig phraseConfig) = 0;
};

}  // namespace game
