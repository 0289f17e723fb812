#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// What a stone of the road or a play button leads to. `Random` are known levels, once all others are won.
enum class GameModeType { Basic = 0, Hard = 1, Random = 2, Star = 3, Duel = 4 };

inline GameModeType ToGameModeType(LevelType levelType) {
  switch (levelType) {
    case LevelType::Basic:
      return GameModeType::Basic;
    case LevelType::Hard:
      return GameModeType::Hard;
    case LevelType::Star:
      return GameModeType::Star;
    default:
      throw std::invalid_argument("Invalid level type");
  }
}

}  // namespace game
