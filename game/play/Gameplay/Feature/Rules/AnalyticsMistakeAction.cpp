#include "game/play/Gameplay/Feature/Rules/AnalyticsMistakeAction.h"

namespace game {

Task<> AnalyticsMistakeAction::ProcessMistakeAsync(Task<> task, LetterMove move) {
  LevelModel& level = *move.gameSession.Level();
  ++level.stats.mistakesDone;
  level.stats.mistakeIndexes.push_back(move.selectedLetter.index);
  if (!level.HasPicture()) return task;
  if (level.picture->IsCompleted()) {
    ++level.stats.mistakesDoneWithoutStage;
    level.stats.mistakeIndexesWithoutStage.push_back(move.selectedLetter.index);
  } else {
    ++level.picture->stats.mistakesDone;
    level.picture->stats.mistakeIndexes.push_back(move.selectedLetter.index);
  }
  return task;
}

}  // namespace game
