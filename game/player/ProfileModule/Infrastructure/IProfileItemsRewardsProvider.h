#pragma once

#include "engine/core/Task.h"

namespace game {

// Collects the rewards for profile items that the player has earned.
class IProfileItemsRewardsProvider {
 public:
  virtual ~IProfileItemsRewardsProvider() = default;
  virtual void Initialize() = 0;
  // Grants what waits, and shows it; ends when the player has seen it.
  virtual engine::Task<> CollectPendingRewardsAsync(engine::CancellationToken token) = 0;
};

}  // namespace game
