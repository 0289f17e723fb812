/*
 * Records each mistake in the level's statistics and, on a picture level, in a second set as well;
 * the given task is handed back without being awaited.
 */
#include "game/Gameplay/Feature/Rules/AnalyticsMistakeAction.h"

namespace game {

engine::Task<> AnalyticsMistakeAction::ProcessMistakeAsync(engine::Task<> task, IGameSession& gameSession, PhraseModel&,
                                                           PhraseLetterModel& selectedLetter,
                                                           std::shared_ptr<IActionReactor>, engine::CancellationToken) {
  LevelModel& level = *gameSession.Level();
  ++level.stats.mistakesDone;
  level.stats.mistakeIndexes.push_back(selectedLetter.index);
  if (!level.HasPicture()) return task;
  // With 3 mistakes before the picture is completed and 2 after, the level counts 5, the picture 3
  // and the separate level counter 2.
  if (level.picture->IsCompleted()) {
    ++level.stats.mistakesDoneWithoutStage;
    level.stats.mistakeIndexesWithoutStage.push_back(selectedLetter.index);
  } else {
    ++level.picture->stats.mistakesDone;
    level.picture->stats.mistakeIndexes.push_back(selectedLetter.index);
  }
  return task;
}

}  // namespace game
