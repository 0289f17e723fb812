#pragma once

#include <string>

#include "game/base/GameCommon/Infrastructure/ArrowDirection.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/GameOddsType.h"

namespace game {

// A move of either side. The kind says which of the other fields count.
struct MoveActionData {
  GameOddsType actionType = GameOddsType::EnterLetter;
  char16_t inputKey = 0;
  int selectedLetterIndex = -1;
  std::string boosterId;
  ArrowDirection arrowDirection = ArrowDirection::Right;
};

}  // namespace game
