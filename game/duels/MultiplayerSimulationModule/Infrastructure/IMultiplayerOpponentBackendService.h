#pragma once

#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/DifficultyType.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/GameOddsType.h"

namespace game {

struct OpponentSessionData {
  std::string id;
  DifficultyType difficultyType = DifficultyType::Easy;
  int timeForMoveMin = 0;  // whole seconds of thinking,
  int timeForMoveMax = 0;  // and the first that are too many
  int expMaxDiff = 0;
};

struct OpponentMoveRequest {
  std::string playerId;
  DifficultyType difficultyType = DifficultyType::Easy;
  int timeForMoveMin = 0;
  int timeForMoveMax = 0;
  std::vector<GameOddsType> canExecuteActions;
};

// Simulates the opponents, all on the device.
class IMultiplayerOpponentBackendService {
 public:
  virtual ~IMultiplayerOpponentBackendService() = default;
  // Thinks, and says which of the possible kinds of moves follows. What the player does has no part in it. A cancelled
  // wait ends at once, with a move as well.
  virtual Task<GameOddsType> WaitForMoveAsync(OpponentMoveRequest request, CancellationToken token) = 0;
  // An easy one for the first duels.
  virtual OpponentSessionData GetOpponentForSession(bool hasWatchedAd, int duelCount) = 0;
};

}  // namespace game
