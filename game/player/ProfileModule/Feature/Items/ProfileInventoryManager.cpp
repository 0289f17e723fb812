#include "game/player/ProfileModule/Feature/Items/ProfileInventoryManager.h"

#include "game/online/ZephraneModule/Infrastructure/InventoryChange.h"

namespace game {

bool ProfileInventoryManager::ResetItem(const std::string& itemId, const std::string& source,
                                        const std::string& reason) {
  if (!Change(itemId, -CountOf(itemId), source, reason)) {
    _logService.Log("User haven't " + itemId + " item in inventory. Removing skipped.");
    return false;
  }
  ItemCountChanged.Raise(itemId);
  _logService.Log("Item " + itemId + " reset; New count is 0");
  return true;
}

void ProfileInventoryManager::GiveItem(const std::string& itemId, int count, const std::string& source,
                                       const std::string& reason) {
  if (Change(itemId, count, source, reason))
    _logService.Log("Item " + itemId + " given; New count : " + std::to_string(CountOf(itemId)));
  else
    _logService.Log("Can't give " + itemId + " item!");
  ItemCountChanged.Raise(itemId);
}

int ProfileInventoryManager::CountOf(const std::string& itemId) const {
  const IInventory* const inventory = _inventoryProvider.CurrentInventory();
  return inventory ? inventory->GetCount(itemId) : 0;
}

bool ProfileInventoryManager::Change(const std::string& itemId, int amount, const std::string& source,
                                     const std::string& reason) {
  IInventory* const inventory = _inventoryProvider.CurrentInventory();
  return inventory &&
         inventory->MakeInventoryTransaction({MakeInventoryChange(*inventory, _clock, itemId, amount, source, reason)});
}

}  // namespace game
