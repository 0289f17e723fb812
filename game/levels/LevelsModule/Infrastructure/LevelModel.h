#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/levels/LevelsModule/Infrastructure/AlphabetLetterModel.h"
#include "game/levels/LevelsModule/Infrastructure/CornerPaperModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelStatsModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"
#include "game/levels/LevelsModule/Infrastructure/PictureModel.h"
#include "game/levels/LevelsModule/Infrastructure/ScratchesModel.h"

namespace game {

// The texts around the phrase, without white space at their ends.
struct LevelLocalizationModel {
  LevelLocalizationModel(std::u16string_view quoteShort, std::string_view quoteFull, std::string_view copyright,
                         std::optional<std::string_view> theme);

  std::u16string quoteShort;  // the phrase to solve
  std::string quoteFull;
  std::string copyright;
  std::optional<std::string> theme;
};

// One level in play. It owns everything that can be reached from it, and all pointers inside stay inside. The session
// and its rules change it; everybody else only reads.
struct LevelModel {
  LevelModel(int levelNumber, std::string levelId, LevelType levelType, LevelLocalizationModel levelLocalization,
             AlphabetLetters alphabetLetters, AlphabetLettersWithDiacritics alphabetLettersWithDiacritics,
             PhraseModel phrase, std::string languageCode, bool paidEntry, std::optional<PictureModel> picture,
             std::optional<CornerPaperModel> cornerPaper, std::optional<ScratchesModel> scratchesModel,
             MechanicType mechanics, int mistakesCount);
  LevelModel(const LevelModel&) = delete;

  bool HasPicture() const { return Has(mechanics, MechanicType::Pictures) && picture; }
  bool HasCornerPaper() const { return Has(mechanics, MechanicType::CornerPaper) && cornerPaper; }
  bool HasScratches() const { return Has(mechanics, MechanicType::Scratch) && scratchesModel; }

  int levelNumber;
  std::string levelId;
  const LevelType levelType;
  const LevelLocalizationModel levelLocalization;
  AlphabetLetters alphabetLetters;
  const AlphabetLettersWithDiacritics alphabetLettersWithDiacritics;
  PhraseModel phrase;
  const std::string languageCode;
  const bool paidEntry;
  std::optional<PictureModel> picture;
  std::optional<CornerPaperModel> cornerPaper;
  std::optional<ScratchesModel> scratchesModel;
  const MechanicType mechanics;
  int mistakesCount;
  LevelStatsModel stats;

 protected:
  // For levels that are more than this.
  LevelModel(LevelModel&&) = default;
};

inline constexpr RouteParameter<std::shared_ptr<LevelModel>> kLevelParameter{"LevelModel"};

}  // namespace game
