#pragma once

namespace game {

// Collects the rewards for profile items that the player has earned.
class IProfileItemsRewardsProvider {
 public:
  virtual ~IProfileItemsRewardsProvider() = default;
  virtual void Initialize() = 0;
};

}  // namespace game
