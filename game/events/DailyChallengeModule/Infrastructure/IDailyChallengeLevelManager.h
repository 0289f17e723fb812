#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/ILevelTypeManager.h"

namespace game {

// Keeps the levels of the daily challenge.
class IDailyChallengeLevelManager : public virtual ILevelTypeManager {};

}  // namespace game
