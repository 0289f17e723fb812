#pragma once

#include <vector>

#include "game/ZephraneModule/Infrastructure/SeveralItem.h"

namespace game {

// A change of what the player has that the backend does not know yet.
struct InventoryTransactionDto {
  std::string transactionId;
  int64_t creationDate = 0;  // seconds on the clock that made the id
  std::vector<SeveralItem> items;

  // Both in one, with one line for each item that changes in the end.
  InventoryTransactionDto operator+(const InventoryTransactionDto& other) const;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("transactionId", transactionId)("creationDate", creationDate)("items", items);
  }
};

}  // namespace game
