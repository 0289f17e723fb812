#pragma once

namespace game {

// Counts the player's boosters.
class IBoosterInventoryManager {
 public:
  virtual ~IBoosterInventoryManager() = default;
  // Follows the inventory from now on.
  virtual void Initialize() = 0;
};

}  // namespace game
