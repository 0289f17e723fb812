#include "game/play/Gameplay/Feature/Rules/TrackHintUsedAction.h"

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

Task<> TrackHintUsedAction::ProcessHintUsedAsync(Task<> task, IGameSession& gameSession,
                                                 PhraseLetterModel& selectedPhraseLetter, CancellationToken) {
  LevelModel& level = *gameSession.Level();
  const int index = selectedPhraseLetter.index;
  ++level.stats.hintUsed;
  level.stats.hintBoosterIndexes.push_back(index);
  if (!level.HasPicture()) return task;
  PictureModel& picture = *level.picture;
  const bool isInPicture = Contains(picture.letters, &selectedPhraseLetter);
  if (isInPicture || !picture.IsCompleted()) {
    ++picture.stats.hintUsed;
    picture.stats.hintBoosterIndexes.push_back(index);
  } else {
    level.stats.hintBoosterIndexesWithoutStage.push_back(index);
  }
  return task;
}

}  // namespace game
