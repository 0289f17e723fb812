#pragma once

#include <list>
#include <unordered_map>

#include "game/base/AntiFraudModule/Infrastructure/ICachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/online/ZephraneModule/Feature/Inventory/IInventoryLocalData.h"

namespace game {

// Has each transaction in memory, and in an encrypted file of its own.
class InventoryLocalData final : public IInventoryLocalData {
 public:
  InventoryLocalData(ICachedFilesMigrator& cachedFilesMigrator, IEncryptedFilesHandler& encryptedFilesHandler);

  std::vector<std::string> GetCachedTransactionsIds() const override;
  void RemoveTransactionFromCache(const std::string& transactionId) override;
  const InventoryTransactionDto* GetCachedTransaction(const std::string& transactionId) override;
  void AddTransactionToCache(InventoryTransactionDto transactionDto) override;
  void BeginUpload(std::vector<SeveralItem> balance) override;
  const std::vector<SeveralItem>* BalanceBeforeUpload() const override { return _upload ? &_upload->balance : nullptr; }
  void EndUpload(std::vector<std::string> transactionIds) override;
  void SaveItemToCache(const SeveralItem& itemToSave) override;
  SeveralItem GetItemFromCache(const std::string& itemId) const override;
  std::vector<const SeveralItem*> GetAllCachedInventoryItems() const override;

 private:
  static constexpr PasswordType DefaultPasswordType = PasswordType::DeviceIdBased;

  const InventoryTransactionDto& Keep(InventoryTransactionDto transaction);
  void ReadUpload();
  void WriteUpload() const;
  // The text, or empty where there is none.
  std::string ReadFile(const std::string& folder, const std::string& id) const;

  ICachedFilesMigrator& _cachedFilesMigrator;
  IEncryptedFilesHandler& _encryptedFilesHandler;
  const std::string TransactionsCacheRootFolder;
  const std::string ItemsCacheRootFolder;
  std::optional<InventoryUploadDto> _upload;
  std::list<InventoryTransactionDto> _transactions;
  std::unordered_map<std::string, std::list<InventoryTransactionDto>::iterator> _byId;
};

}  // namespace game
