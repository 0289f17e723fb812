#pragma once

#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"

namespace game {

class InventoryProvider final : public Object, public IInventoryProvider {
 public:
  explicit InventoryProvider(std::vector<IInventory*> inventories) : _inventories(std::move(inventories)) {}

  IInventory* CurrentInventory() const override { return _currentInventory; }
  void SetCurrentInventory(IInventory* inventory) override;
  void SetCurrentInventory(InventoryType inventory) override;
  Task<IInventory*> GetCurrentInventoryAsync(CancellationToken token) override;
  Task<IInventory*> GetCurrentInventoryInitializedAsync(CancellationToken token) override;

 private:
  const std::vector<IInventory*> _inventories;
  IInventory* _currentInventory = nullptr;
};

}  // namespace game
