/*
 * Joins a balance from the backend with a local cache of transactions behind one inventory
 * interface. Callers read counts and make transactions without waiting; loading and syncing are
 * coroutines that report most failures through the log or a bool. InitializeAsync comes first, as
 * it restores the state of an unfinished upload.
 */
#pragma once

#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryLocalData.h"
#include "game/online/ZephraneModule/Infrastructure/IInventory.h"
#include "game/online/ZephraneModule/Infrastructure/IPermissionDeniedHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "game/online/ZephraneModule/Infrastructure/ZephraneConstants.h"

namespace game {

// Lets testers load the balance anew.
class IInventoryDebug {
 public:
  virtual ~IInventoryDebug() = default;
  virtual Task<> ForceLoadInventory() = 0;
};

// The inventory that the backend keeps: its last balance, and the transactions that it has not taken yet.
class ZephraneInventory final : public Object, public IInventory, public IInventoryDebug {
 public:
  ZephraneInventory(IZephraneAuthManager& authManager, InventoryLocalData& localData,
                    IServerDateTimeProvider& serverDateTimeProvider, IPermissionDeniedHandler& permissionDeniedHandler)
      : _authManager(authManager),
        _localData(localData),
        _serverDateTimeProvider(serverDateTimeProvider),
        _permissionDeniedHandler(permissionDeniedHandler) {}

  std::string InventoryName() const override { return ZephraneConstants::Inventory::ZephraneInventoryName; }
  bool IsInitialized() const override { return _isInitialized; }
  bool IsProcessingSync() const override { return _isProcessingSync; }
  // The backend's amounts, without pending transactions; GetCount and GetItemById add those.
  const std::vector<InventoryItemDto>& CurrentItems() const override { return _currentItems; }

  Task<> InitializeAsync() override;
  Task<bool> RefreshUserBalanceAsync() override;
  Task<> SyncCachedInventoryAsync(std::string sourceWindow) override;
  // Whether the load worked is dropped here; a failure shows in the log.
  Task<> ForceLoadInventory() override { co_await LoadBalanceAsync(); }

  InventoryItemDto GetItemById(const std::string& itemId) const override;
  int32_t GetCount(const std::string& itemId) const override;
  // False means that an item would fall below zero, and then none of the lines is stored.
  bool MakeInventoryTransaction(std::vector<SeveralItem> items) override;

  // This and the next method throw std::logic_error for each item.
  bool IsUnlimitedItemActive(const std::string& itemId) const override;
  DateTime GetUnlimitedItemExpirationDate(const std::string& itemId) const override;

 private:
  bool CanMake(const std::vector<SeveralItem>& items) const;
  const InventoryItemDto* FindCurrent(const std::string& itemId) const;
  void Apply(const wire::economy::v1::UserBalance& balance);
  void BeginUpload();
  Task<bool> LoadBalanceAsync();
  // Tells the backend, line by line, which counts the player now sees.
  Task<> MakeAccurateValues();
  // AnswerLost is repeated at once and OtherVersion after a refresh; the other three end the sync.
  // Refused closes the upload, while Failed leaves it in doubt for a later sync.
  enum class UploadResult { Done, AnswerLost, OtherVersion, Refused, Failed };
  Task<UploadResult> Upload();
  static UploadResult ResultOf(const std::exception_ptr& failure);

  // These four are borrowed, so they must outlive the inventory and its running coroutines.
  IZephraneAuthManager& _authManager;
  InventoryLocalData& _localData;
  IServerDateTimeProvider& _serverDateTimeProvider;
  IPermissionDeniedHandler& _permissionDeniedHandler;
  // The newest version seen. It can be ahead of _currentItems while an upload is in doubt.
  int32_t _balanceSourceVersion = 0;
  bool _isInitialized = false;
  bool _isProcessingSync = false;
  std::vector<InventoryItemDto> _currentItems;
};

}  // namespace game
