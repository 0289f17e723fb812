#pragma once

#include <string>

#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"

namespace game {

enum class JourneyLevelState { NotStarted, Active, Completed };

// A level of the journey as lists show it, without the level itself.
struct JourneyLevelModel {
  std::string levelId;
  int levelNumber = 0;
  LevelType levelType = LevelType::Basic;
  CipherType cipherType = CipherType::Letters;
  MechanicType mechanics = MechanicType::None;
  JourneyLevelState levelState = JourneyLevelState::NotStarted;
};

enum class StarLevelState { NotStarted, Active, Skipped, Rejected, Completed };

inline StarLevelState ToStarLevelState(std::string_view text) { return FromName<StarLevelState>(text); }

// A star level that is offered at a journey level.
struct StarLevelModel : JourneyLevelModel {
  StarLevelState state = StarLevelState::NotStarted;
};

}  // namespace game
