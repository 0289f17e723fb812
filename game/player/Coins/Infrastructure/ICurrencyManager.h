#pragma once

#include "engine/core/Event.h"

namespace game {

// What the player can earn and spend, by currency id. An unknown id is an error.
class ICurrencyManager {
 public:
  virtual ~ICurrencyManager() = default;
  Event<const std::string&> OnCurrencyAmountChanged;

  virtual int GetAmountById(const std::string& currencyId) const = 0;
  virtual bool TryAdd(const std::string& currencyId, int amount, const std::string& source,
                      const std::string& reason) = 0;
  // False where the player has less, even of an unlimited currency.
  virtual bool TrySubtract(const std::string& currencyId, int amount, const std::string& source,
                           const std::string& reason) = 0;

  // A change that waits until somebody applies it; below 0 it will be subtracted. It outlives the program.
  virtual void AddPendingTransaction(const std::string& currencyId, int amount, const std::string& source,
                                     const std::string& reason) = 0;
  virtual int GetPendingTransactionAmount(const std::string& currencyId) const = 0;
  // Each change is tried once.
  virtual void ApplyPendingTransactionById(const std::string& currencyId) = 0;

  virtual bool IsCurrencyUnlimited(const std::string& currencyId) const = 0;
  virtual void AddUnlimited(const std::string& currencyId, const std::string& source, const std::string& reason) = 0;
  virtual void RemoveUnlimited(const std::string& currencyId, const std::string& source, const std::string& reason) = 0;
};

}  // namespace game
