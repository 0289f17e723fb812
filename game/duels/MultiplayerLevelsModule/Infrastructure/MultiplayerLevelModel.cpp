#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"

#include <fmt/format.h>

#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerConfigLoader.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

MultiplayerLevelModel::MultiplayerLevelModel(LevelModel&& level, const MultiplayerGameplaySettings& settings,
                                             DateTime createdAt)
    : LevelModel(std::move(level)),
      roundDurationInSeconds(settings.timepPerRound),
      pointsScoreMin(settings.pointsScoreMin),
      pointsScoreMed(settings.pointsScoreMed),
      pointsScoreMax(settings.pointsScoreMax),
      shouldDeductPointsForMistake(settings.mistakeHandling > 0),
      createdAt(createdAt) {}

IndicatorType GetIndicatorType(const PhraseLetterModel& phraseLetter) {
  if (phraseLetter.state != PhraseLetterState::Hidden) return IndicatorType::None;
  const AlphabetLetterModel& alphabetLetter = *phraseLetter.alphabetLetter;
  if (alphabetLetter.state == AlphabetLetterState::InProgress) return IndicatorType::Bronze;
  if (alphabetLetter.state == AlphabetLetterState::Completed) return IndicatorType::None;
  if (alphabetLetter.phraseLetters.size() == 1) return IndicatorType::Gold;
  const bool isHiddenEverywhere = std::ranges::all_of(
      alphabetLetter.phraseLetters, [](const auto* letter) { return letter->state == PhraseLetterState::Hidden; });
  return isHiddenEverywhere ? IndicatorType::Silver : IndicatorType::None;
}

std::string ToString(const MultiplayerLevelModel& level) {
  return fmt::format(
      "{}\nRoundTimerInSeconds: {}\nMaxTurnsPerRound: {}\nPointsScoreMin: {}\nPointsScoreMed: {}\nPointsScoreMax: {}",
      ToString(static_cast<const LevelModel&>(level)), level.roundDurationInSeconds, level.maxTurnsPerRound,
      level.pointsScoreMin, level.pointsScoreMed, level.pointsScoreMax);
}

}  // namespace game
