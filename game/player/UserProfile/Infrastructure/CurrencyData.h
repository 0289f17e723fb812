/*
 * Holds the currency changes that still wait to be made, in the order in which they were added. A
 * transaction has no id, so it is found again by comparing its whole content.
 */
#pragma once

#include <algorithm>
#include <string>
#include <vector>

namespace game {

// A change of a currency that is to be made later.
struct PendingCurrencyTransaction {
  // An amount of 0 is no addition, just like a negative one.
  bool IsAddition() const { return amount > 0; }
  // Compares all four fields, so the same amount with another reason is another transaction.
  bool operator==(const PendingCurrencyTransaction&) const = default;

  std::string currencyId;
  int amount = 0;
  std::string source;
  std::string reason;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("currencyId", currencyId)("amount", amount)("source", source)("reason", reason);
  }
};

struct CurrencyData {
  void AddPendingTransaction(PendingCurrencyTransaction transaction) {
    pendingTransactions.push_back(std::move(transaction));
  }
  // The first equal one.
  void RemovePendingTransaction(const PendingCurrencyTransaction& transaction) {
    const auto found = std::find(pendingTransactions.begin(), pendingTransactions.end(), transaction);
    // Equal transactions may wait side by side: of two equal ones a single call leaves one. An
    // unknown one changes nothing, and the check is needed because end() must not be erased.
    if (found != pendingTransactions.end()) pendingTransactions.erase(found);
  }

  std::vector<PendingCurrencyTransaction> pendingTransactions;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("pendingTransactions", pendingTransactions);
  }
};

}  // namespace game
