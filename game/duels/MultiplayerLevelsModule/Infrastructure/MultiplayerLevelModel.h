#pragma once

#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

namespace game {

struct MultiplayerGameplaySettings;

// The level of a duel, which both sides play together.
struct MultiplayerLevelModel : LevelModel {
  MultiplayerLevelModel(LevelModel&& level, const MultiplayerGameplaySettings& settings, DateTime createdAt);

  const int roundDurationInSeconds;
  const int maxTurnsPerRound = 3;
  // What a letter brings, by its IndicatorType.
  const int pointsScoreMin;
  const int pointsScoreMed;
  const int pointsScoreMax;
  const bool shouldDeductPointsForMistake;
  const DateTime createdAt;  // UTC
  int amountOfRounds = 0;
};

// What a letter of the phrase is worth as long as it is hidden; as a number it is that of the dots on its cell.
enum class IndicatorType {
  None,
  Bronze,  // its number is solved elsewhere
  Silver,  // it occurs more than once, and is hidden everywhere
  Gold     // it occurs once
};
IndicatorType GetIndicatorType(const PhraseLetterModel& phraseLetter);

// For the log.
std::string ToString(const MultiplayerLevelModel& level);

}  // namespace game
