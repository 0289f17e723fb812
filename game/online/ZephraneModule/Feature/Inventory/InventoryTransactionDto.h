#pragma once

#include <vector>

#include "game/online/ZephraneModule/Infrastructure/SeveralItem.h"

namespace game {

// A change of what the player has that the backend does not know yet.
struct InventoryTransactionDto {
  std::string transactionId;
  int64_t creationDate = 0;  // seconds on the clock that made the id
  std::vector<SeveralItem> items;
  int32_t mark = 0;  // at random: by it the backend tells equal changes of one second from one that it gets twice

  // Both in one, with one line for each item that changes in the end.
  InventoryTransactionDto operator+(const InventoryTransactionDto& other) const;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("transactionId", transactionId)("creationDate", creationDate)("items", items)("mark", mark);
  }
};

// An upload whose answer nobody has heard yet. The backend may have taken the transactions already.
struct InventoryUploadDto {
  std::vector<SeveralItem> balance;         // what it had before: until the answer, transactions count on top of this
  std::vector<std::string> transactionIds;  // from the answer on: what it has taken

  template <class Fields>
  void Describe(Fields& fields) {
    fields("balance", balance)("transactionIds", transactionIds);
  }
};

}  // namespace game
