#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"

// What follows when a letter is opened, whether it was typed or a hint did it.
namespace game {

// Notes when the first letter of the level was opened; call it before.
void TrackFirstOpenLetter(LevelModel& level, const AlphabetLetterModel& alphabetLetter, ILevelManager& levelManager,
                          ITimeManagementService& timeManagementService);

}  // namespace game
