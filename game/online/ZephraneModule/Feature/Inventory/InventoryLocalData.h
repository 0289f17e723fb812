#pragma once

#include <list>
#include <unordered_map>

#include "game/base/AntiFraudModule/Infrastructure/ICachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryTransactionDto.h"

namespace game {

// Keeps transactions on the device, across starts, until they are removed: in memory, and each in an encrypted file of
// its own.
class InventoryLocalData {
 public:
  InventoryLocalData(ICachedFilesMigrator& cachedFilesMigrator, IEncryptedFilesHandler& encryptedFilesHandler);

  // In the order of their making.
  std::vector<std::string> GetCachedTransactionsIds() const;
  void RemoveTransactionFromCache(const std::string& transactionId);
  // Nothing where there is no such transaction.
  const InventoryTransactionDto* GetCachedTransaction(const std::string& transactionId);
  // Makes the id longer where it is taken.
  void AddTransactionToCache(InventoryTransactionDto transactionDto);

  // Until the answer is there, also after a restart, the balance of before the upload is the one to count with. Another
  // upload meanwhile repeats the first.
  void BeginUpload(std::vector<SeveralItem> balance);
  // Nothing where no upload is in doubt.
  const std::vector<SeveralItem>* BalanceBeforeUpload() const { return _upload ? &_upload->balance : nullptr; }
  // The backend has answered, and taken these transactions, or none.
  void EndUpload(std::vector<std::string> transactionIds);

  // Single items are kept by the last part of their id.
  void SaveItemToCache(const SeveralItem& itemToSave);
  SeveralItem GetItemFromCache(const std::string& itemId) const;  // throws where there is none

  // The lines of all transactions. They live as long as these stay as they are.
  std::vector<const SeveralItem*> GetAllCachedInventoryItems() const;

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
