#pragma once

#include <cstdint>
#include <string>

namespace game {

// One line of an inventory transaction, filled in by whoever makes the change.
struct SeveralItem {
  std::string itemId;
  int32_t amount = 0;         // the change
  int64_t performedAt = 0;    // seconds since 1970 of the local date and time, not converted to UTC
  std::string transactionId;  // performedAt as a text
  std::string source;         // where the change comes from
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
