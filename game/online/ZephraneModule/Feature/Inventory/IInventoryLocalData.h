#pragma once

#include "game/online/ZephraneModule/Feature/Inventory/InventoryTransactionDto.h"

namespace game {

// Keeps transactions on the device, across starts, until they are removed.
class IInventoryLocalData {
 public:
  virtual ~IInventoryLocalData() = default;
  // In the order of their making.
  virtual std::vector<std::string> GetCachedTransactionsIds() const = 0;
  virtual void RemoveTransactionFromCache(const std::string& transactionId) = 0;
  // Nothing where there is no such transaction.
  virtual const InventoryTransactionDto* GetCachedTransaction(const std::string& transactionId) = 0;
  // Makes the id longer where it is taken.
  virtual void AddTransactionToCache(InventoryTransactionDto transactionDto) = 0;

  // Until the answer is there, also after a restart, the balance of before the upload is the one to count with. Another
  // upload meanwhile repeats the first.
  virtual void BeginUpload(std::vector<SeveralItem> balance) = 0;
  virtual const std::vector<SeveralItem>* BalanceBeforeUpload() const = 0;  // nothing where none is in doubt
  // The backend has answered, and taken these transactions, or none.
  virtual void EndUpload(std::vector<std::string> transactionIds) = 0;

  // Single items are kept by the last part of their id.
  virtual void SaveItemToCache(const SeveralItem& itemToSave) = 0;
  virtual SeveralItem GetItemFromCache(const std::string& itemId) const = 0;  // throws where there is none

  // The lines of all transactions. They live as long as these stay as they are.
  virtual std::vector<const SeveralItem*> GetAllCachedInventoryItems() const = 0;
};

}  // namespace game
