#pragma once

#include "game/ZephraneModule/Infrastructure/IInventory.h"

namespace game {

enum class InventoryType { Zephrane = 0, PlayFab = 1 };

// Hands out the inventory in use. There is none until the start-up has chosen it.
class IInventoryProvider {
 public:
  virtual ~IInventoryProvider() = default;
  engine::Event<> CurrentInventoryChanged;

  virtual IInventory* CurrentInventory() const = 0;
  virtual void SetCurrentInventory(IInventory* inventory) = 0;
  virtual void SetCurrentInventory(InventoryType inventory) = 0;

  // A cancelled wait ends quietly, with the inventory as it is then: maybe none, maybe not initialised.
  virtual engine::Task<IInventory*> GetCurrentInventoryAsync(engine::CancellationToken token) = 0;
  virtual engine::Task<IInventory*> GetCurrentInventoryInitializedAsync(engine::CancellationToken token) = 0;
};

}  // namespace game
