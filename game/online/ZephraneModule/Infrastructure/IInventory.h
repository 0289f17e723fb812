#pragma once

#include "engine/core/Task.h"
#include "game/online/ZephraneModule/Infrastructure/InventoryItemDto.h"
#include "game/online/ZephraneModule/Infrastructure/SeveralItem.h"

namespace game {

// What the player owns: the backend's last balance and everything that was changed since.
class IInventory {
 public:
  virtual ~IInventory() = default;
  Event<> OnInventoryUpdated;
  Event<> OnInventoryInitialized;  // raised before IsInitialized turns true
  Event<> OnBalanceLoaded;

  virtual std::string InventoryName() const = 0;
  virtual bool IsInitialized() const = 0;
  virtual bool IsProcessingSync() const = 0;
  // The backend's last balance alone.
  virtual const std::vector<InventoryItemDto>& CurrentItems() const = 0;

  virtual Task<> InitializeAsync() = 0;
  // Asks for the balance; false when none came.
  virtual Task<bool> RefreshUserBalanceAsync() = 0;
  // Uploads what was changed. Ends at once while another upload runs.
  virtual Task<> SyncCachedInventoryAsync(std::string sourceWindow = "") = 0;

  virtual InventoryItemDto GetItemById(const std::string& itemId) const = 0;
  virtual int32_t GetCount(const std::string& itemId) const = 0;
  virtual bool IsUnlimitedItemActive(const std::string& itemId) const = 0;
  // Makes all changes, or none where an item would fall below 0.
  virtual bool MakeInventoryTransaction(std::vector<SeveralItem> items) = 0;
  virtual DateTime GetUnlimitedItemExpirationDate(const std::string& itemId) const = 0;
};

}  // namespace game
