#pragma once

#include <cstdint>
#include <vector>

namespace game {

// What has happened in a level so far, for analytics. The lists hold indexes of phrase letters.
struct LevelStatsModel {
  int hiddenLettersAmountOnStart = 0;
  int continueAttempt = 0;
  int reviveCount = 0;
  int hintUsed = 0;
  int symbolsEnter = 0;
  int mistakesDone = 0;
  int mistakesDoneWithoutStage = 0;
  int contextUsed = 0;
  int leftArrowsTapCount = 0;
  int rightArrowsTapCount = 0;
  int phraseLetterTapCount = 0;
  int adBreaksCount = 0;
  std::vector<int> mistakeIndexes;
  std::vector<int> mistakeIndexesWithoutStage;
  std::vector<int> hintBoosterIndexes;
  std::vector<int> hintBoosterIndexesWithoutStage;
  int definitionShown = 0;
  int64_t timeToFirstOpenLetter = 0;  // seconds of play; 0 until a letter was solved
  bool isPictureShouldShow = false;   // the text names a picture, whether or not it could be shown

  bool operator==(const LevelStatsModel&) const = default;

  // As they are saved.
  template <class Fields>
  void Describe(Fields& fields) {
    fields("HiddenLettersAmountOnStart", hiddenLettersAmountOnStart)("ContinueAttempt", continueAttempt);
    fields("ReviveCount", reviveCount)("HintUsed", hintUsed)("SymbolsEnter", symbolsEnter);
    fields("MistakesDone", mistakesDone)("MistakesDoneWithoutStage", mistakesDoneWithoutStage);
    fields("ContextUsed", contextUsed)("LeftArrowsTapCount", leftArrowsTapCount);
    fields("RightArrowsTapCount", rightArrowsTapCount)("PhraseLetterTapCount", phraseLetterTapCount);
    fields("AdBreaksCount", adBreaksCount)("MistakeIndexes", mistakeIndexes);
    fields("MistakeIndexesWithoutStage", mistakeIndexesWithoutStage)("HintBoosterIndexes", hintBoosterIndexes);
    fields("HintBoosterIndexesWithoutStage", hintBoosterIndexesWithoutStage)("DefinitionShown", definitionShown);
    fields("TimeToFirstOpenLetter", timeToFirstOpenLetter)("IsPictureShouldShow", isPictureShouldShow);
  }
};

}  // namespace game
