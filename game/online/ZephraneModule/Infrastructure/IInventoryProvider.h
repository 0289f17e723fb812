#pragma once

#include "game/online/ZephraneModule/Infrastructure/IInventory.h"

namespace game {

enum class InventoryType { Zephrane = 0, PlayFab = 1 };

// Everybody's way to the inventory, which the start of the game selects.
class IInventoryProvider {
 public:
  virtual ~IInventoryProvider() = default;
  Event<> CurrentInventoryChanged;

  // Nothing before the selection.
  virtual IInventory* CurrentInventory() const = 0;
  virtual void SetCurrentInventory(IInventory* inventory) = 0;
  virtual void SetCurrentInventory(InventoryType inventory) = 0;
  // Both wait for it, and answer with what is there when the token is cancelled.
  virtual Task<IInventory*> GetCurrentInventoryAsync(CancellationToken token = {}) = 0;
  virtual Task<IInventory*> GetCurrentInventoryInitializedAsync(CancellationToken token = {}) = 0;
};

}  // namespace game
