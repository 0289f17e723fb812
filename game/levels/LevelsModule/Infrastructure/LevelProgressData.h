#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelStatsModel.h"
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"
#include "game/levels/LevelsModule/Infrastructure/PictureModel.h"

// A level in progress as the player's profile keeps it. Field names and texts are a stored format.
namespace game {

struct LevelLocalizationData {
  std::u16string quoteShort;
  std::string quoteFull;
  std::string copyright;
  std::optional<std::string> theme;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("QuoteShort", quoteShort)("QuoteFull", quoteFull)("Copyright", copyright)("Theme", theme);
  }
};

struct CipherData {
  int code = 0;
  std::string type;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Code", code)("Type", type);
  }
};

struct AlphabetLetterData {
  int letterCode = 0;
  std::vector<int> diacriticLetterCodes;
  std::string state;
  std::optional<CipherData> cipher;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("LetterCode", letterCode)("DiacriticLetterCodes", diacriticLetterCodes)("State", state)("Cipher", cipher);
  }
};

struct PhraseLetterData {
  int letterCode = 0;
  std::string state;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("LetterCode", letterCode)("State", state);
  }
};

struct PhraseBlockData {
  std::string type;
  std::u16string text;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Type", type)("Text", text);
  }
};

// What a letter-bearing block adds, found by its position in its line.
struct LetterPhraseBlockData {
  int blockIndex = 0;
  int letterIndex = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("BlockIndex", blockIndex)("LetterIndex", letterIndex);
  }
};

struct LockerPhraseBlockData : LetterPhraseBlockData {
  LockerSideState targetSides = LockerSideState::None;
  LockerSideState currentState = LockerSideState::None;

  template <class Fields>
  void Describe(Fields& fields) {
    LetterPhraseBlockData::Describe(fields);
    fields("TargetSides", targetSides)("CurrentState", currentState);
  }
};

struct CountdownPhraseBlockData : LetterPhraseBlockData {
  int counter = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    LetterPhraseBlockData::Describe(fields);
    fields("Counter", counter);
  }
};

struct ScratchPhraseBlockData : LetterPhraseBlockData {
  std::string state;

  template <class Fields>
  void Describe(Fields& fields) {
    LetterPhraseBlockData::Describe(fields);
    fields("State", state);
  }
};

struct PhraseLineData {
  std::vector<PhraseBlockData> blocks;
  std::vector<LetterPhraseBlockData> letterBlocks;
  std::vector<LockerPhraseBlockData> singleLockerBlocks;
  std::vector<LockerPhraseBlockData> doubleLockerBlocks;
  std::vector<CountdownPhraseBlockData> countdownBlocks;
  std::vector<ScratchPhraseBlockData> scratchBlocks;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Blocks", blocks)("LetterBlocks", letterBlocks)("SingleLockerBlocks", singleLockerBlocks);
    fields("DoubleLockerBlocks", doubleLockerBlocks)("CountdownBlocks", countdownBlocks)("ScratchBlocks",
                                                                                         scratchBlocks);
  }
};

struct PhrasePartHintData {
  int startLetterIndex = 0;
  int endLetterIndex = 0;
  std::string hint;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("StartLetterIndex", startLetterIndex)("EndLetterIndex", endLetterIndex)("Hint", hint);
  }
};

struct PhraseData {
  std::vector<PhraseLetterData> letters;
  std::vector<PhraseLineData> lines;
  std::vector<PhrasePartHintData> hints;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Letters", letters)("Lines", lines)("Hints", hints);
  }
};

struct PictureData {
  std::string pictureId;
  int startIndex = 0;
  int endIndex = 0;
  PictureStatsModel stats;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("PictureId", pictureId)("StartIndex", startIndex)("EndIndex", endIndex)("Stats", stats);
  }
};

struct PaperData {
  std::string state;
  std::vector<int> letterIndexes;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("State", state)("LetterIndexes", letterIndexes);
  }
};

struct CornerPaperData {
  std::vector<PaperData> papers;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Papers", papers);
  }
};

struct LevelProgressData {
  bool IsLevelInProgress() const { return levelNumber > 0; }
  bool IsPaidLevelInProgress() const { return IsLevelInProgress() && paidEntry; }

  int levelNumber = -1;
  std::string levelId;
  std::string levelType;
  std::string languageCode;
  std::optional<LevelLocalizationData> levelLocalization;
  std::vector<AlphabetLetterData> alphabetLetters;
  std::optional<PhraseData> phrase;
  int mistakesCount = 0;
  bool paidEntry = false;
  std::optional<LevelStatsModel> stats;
  std::optional<PictureData> picture;
  std::optional<CornerPaperData> cornerPaper;
  MechanicType mechanics = {};

  template <class Fields>
  void Describe(Fields& fields) {
    fields("LevelNumber", levelNumber)("LevelId", levelId)("LevelType", levelType)("LanguageCode", languageCode);
    fields("LevelLocalization", levelLocalization)("AlphabetLetters", alphabetLetters)("Phrase", phrase);
    fields("MistakesCount", mistakesCount)("PaidEntry", paidEntry)("Stats", stats)("Picture", picture);
    fields("CornerPaper", cornerPaper)("Mechanics", mechanics);
  }
};

}  // namespace game
