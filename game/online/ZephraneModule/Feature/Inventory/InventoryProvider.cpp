#include "game/online/ZephraneModule/Feature/Inventory/InventoryProvider.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/ZephraneModule/Infrastructure/ZephraneConstants.h"

namespace game {

void InventoryProvider::SetCurrentInventory(IInventory* inventory) {
  _currentInventory = inventory;
  CurrentInventoryChanged.Raise();
}

void InventoryProvider::SetCurrentInventory(InventoryType inventory) {
  std::string name;
  switch (inventory) {
    case InventoryType::Zephrane:
      name = ZephraneConstants::Inventory::ZephraneInventoryName;
      break;
    case InventoryType::PlayFab:
      name = ZephraneConstants::Inventory::PlayFabInventoryName;
      break;
    default:
      return;
  }
  SetCurrentInventory(OrEmpty(Find(_inventories, name, &IInventory::InventoryName)));
}

Task<IInventory*> InventoryProvider::GetCurrentInventoryAsync(CancellationToken token) {
  auto isThere = [this] { return _currentInventory != nullptr; };
  auto wait = engine::Until(isThere, std::move(token));
  co_await engine::Quiet(std::move(wait));
  co_return _currentInventory;
}

Task<IInventory*> InventoryProvider::GetCurrentInventoryInitializedAsync(CancellationToken token) {
  auto isReady = [this] { return _currentInventory && _currentInventory->IsInitialized(); };
  auto wait = engine::Until(isReady, std::move(token));
  co_await engine::Quiet(std::move(wait));
  co_return _currentInventory;
}

}  // namespace game
