#pragma once

#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"

namespace game {

class InventoryProvider final : public engine::Object, public IInventoryProvider {
 public:
  explicit InventoryProvider(std::vector<IInventory*> inventories) : _inventories(std::move(inventories)) {}

  IInventory* CurrentInventory() const override { return _currentInventory; }
  void SetCurrentInventory(IInventory* inventory) override;
  void SetCurrentInventory(InventoryType inventory) override;
  engine::Task<IInventory*> GetCurrentInventoryAsync(engine::CancellationToken token) override;
  engine::Task<IInventory*> GetCurrentInventoryInitializedAsync(engine::CancellationToken token) override;

 private:
  const std::vector<IInventory*> _inventories;
  IInventory* _currentInventory = nullptr;
};

}  // namespace game
