#pragma once

#include <cstdint>
#include <string>

namespace game {

// One line of an inventory transaction: by how much the count of an item changes, and why.
struct SeveralItem {
  std::string itemId;
  int32_t amount = 0;         // the change, negative for what is spent
  int64_t performedAt = 0;    // the game clock's LocalNow in whole seconds since 1970
  std::string transactionId;  // performedAt as a text
  std::string source;         // a placement, a feature, the name of an offer
  std::string reason;
  int32_t previousAmount = 0;
  int32_t updatedAmount = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("itemId", itemId)("amount", amount)("performedAt", performedAt)("transactionId", transactionId);
    fields("source", source)("reason", reason)("previousAmount", previousAmount)("updatedAmount", updatedAmount);
  }
};

}  // namespace game
