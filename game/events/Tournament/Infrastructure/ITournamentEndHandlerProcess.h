#pragma once

#include "engine/core/Task.h"

namespace game {

// Shows how a tournament ended, and hands out its prizes.
class ITournamentEndHandlerProcess {
 public:
  virtual ~ITournamentEndHandlerProcess() = default;
  // The player looks at the result.
  virtual bool IsExecuting() const = 0;
  // Ends when the player has seen the result. A call while that is under way joins it.
  virtual Task<> TryRunRewardGiveSequence(CancellationToken token) = 0;
};

}  // namespace game
