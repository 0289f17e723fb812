#pragma once

#include "engine/core/Task.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsProvider.h"

namespace game {

// Gives the player the profile items that they have earned.
class IProfileItemsRewardsProvider {
 public:
  using Items = IProfileItemsProvider::Items;

  virtual ~IProfileItemsRewardsProvider() = default;
  virtual const Items& AllItems() const = 0;
  // What the profile shows.
  virtual Items VisibleItems() const = 0;
  virtual void Initialize() = 0;
  // Grants what waits, and shows it; ends when the player has seen it.
  virtual Task<> CollectPendingRewardsAsync(CancellationToken token = {}) = 0;
  // For testers.
  virtual void RemoveItem(const std::string& itemId) = 0;
  virtual void RemoveAllItems() = 0;
};

}  // namespace game
