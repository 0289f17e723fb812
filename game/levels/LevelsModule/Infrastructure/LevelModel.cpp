#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"

namespace game {

LevelLocalizationModel::LevelLocalizationModel(std::u16string_view quoteShort, std::string_view quoteFull,
                                               std::string_view copyright, std::optional<std::string_view> theme)
    : quoteShort(Trimmed(quoteShort)), quoteFull(Trimmed(quoteFull)), copyright(Trimmed(copyright)) {
  if (theme) this->theme = Trimmed(*theme);
}

LevelModel::LevelModel(int levelNumber, std::string levelId, LevelType levelType,
                       LevelLocalizationModel levelLocalization, AlphabetLetters alphabetLetters,
                       AlphabetLettersWithDiacritics alphabetLettersWithDiacritics, PhraseModel phrase,
                       std::string languageCode, bool paidEntry, std::optional<PictureModel> picture,
                       std::optional<CornerPaperModel> cornerPaper, std::optional<ScratchesModel> scratchesModel,
                       MechanicType mechanics, int mistakesCount)
    : levelNumber(levelNumber),
      levelId(std::move(levelId)),
      levelType(levelType),
      levelLocalization(std::move(levelLocalization)),
      alphabetLetters(std::move(alphabetLetters)),
      alphabetLettersWithDiacritics(std::move(alphabetLettersWithDiacritics)),
      phrase(std::move(phrase)),
      languageCode(std::move(languageCode)),
      paidEntry(paidEntry),
      picture(std::move(picture)),
      cornerPaper(std::move(cornerPaper)),
      scratchesModel(std::move(scratchesModel)),
      mechanics(mechanics),
      mistakesCount(mistakesCount) {}

}  // namespace game
