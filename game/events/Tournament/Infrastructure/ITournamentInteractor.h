#pragma once

#include <string>

namespace game {

// What other modules tell the running tournament.
class ITournamentInteractor {
 public:
  virtual ~ITournamentInteractor() = default;
  virtual void TryIncreaseBoosterUsageCount(const std::string& boosterId) = 0;
};

}  // namespace game
