#pragma once

#include <vector>

#include "engine/core/Task.h"
#include "game/ZephraneModule/Infrastructure/InventoryItemDto.h"
#include "game/ZephraneModule/Infrastructure/SeveralItem.h"

namespace game {

// What the player has. Changes count at once and are kept on the device until the backend has taken them.
class IInventory {
 public:
  virtual ~IInventory() = default;
  // The backend's balance or what is pending changed.
  engine::Event<> OnInventoryUpdated;
  // Raised just before IsInitialized turns true.
  engine::Event<> OnInventoryInitialized;
  engine::Event<> OnBalanceLoaded;

  virtual std::string InventoryName() const = 0;
  virtual bool IsInitialized() const = 0;
  virtual bool IsProcessingSync() const = 0;
  // The backend's last balance, without what is pending. An item that it lists may have the count 0.
  virtual const std::vector<InventoryItemDto>& CurrentItems() const = 0;

  virtual engine::Task<> InitializeAsync() = 0;
  virtual engine::Task<> RefreshUserBalanceAsync() = 0;
  // Uploads what is pending. A failure is logged, and everything stays pending until the next time.
  virtual engine::Task<> SyncCachedInventoryAsync(std::string sourceWindow = {}) = 0;

  // Both count what is pending, and answer 0 for unknown items.
  virtual InventoryItemDto GetItemById(const std::string& itemId) const = 0;
  virtual int32_t GetCount(const std::string& itemId) const = 0;
  // False, and nothing happens, where a count would fall below 0.
  virtual bool MakeInventoryTransaction(std::vector<SeveralItem> items) = 0;

  // Not supported yet: both throw.
  virtual bool IsUnlimitedItemActive(const std::string& itemId) const = 0;
  virtual DateTime GetUnlimitedItemExpirationDate(const std::string& itemId) const = 0;
};

}  // namespace game
