#include "game/play/Gameplay/Feature/Session/OpenedLetter.h"

#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

void TrackFirstOpenLetter(LevelModel& level, const AlphabetLetterModel& alphabetLetter, ILevelManager& levelManager,
                          ITimeManagementService& timeManagementService) {
  if (IsFirstOpenLetter(level, alphabetLetter))
    level.stats.timeToFirstOpenLetter =
        timeManagementService.GetTotalTimeInSecondsByType(levelManager.GetActiveLevelTimeController(level.levelType));
}

}  // namespace game
