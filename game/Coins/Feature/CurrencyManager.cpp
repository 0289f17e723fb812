/*
 * Finds the model of a currency by its id and passes additions and subtractions to it, raising
 * OnCurrencyAmountChanged only when the model accepts them. Pending transactions are kept in the
 * user profile instead and leave the amount alone until ApplyPendingTransactionById sends them
 * through the same two methods.
 */
#include "game/Coins/Feature/CurrencyManager.h"

#include "game/UserProfile/Infrastructure/CurrencyData.h"

namespace game {

ICurrencyModel& CurrencyManager::ModelOf(const std::string& currencyId) const {
  for (ICurrencyModel* const model : _models)
    if (model->CurrencyId() == currencyId) return *model;
  // An unknown id throws instead of returning false, so TryAdd and TrySubtract can throw too.
  throw std::out_of_range("Currency with ID '" + currencyId + "' not found.");
}

bool CurrencyManager::TryAdd(const std::string& currencyId, int amount, const std::string& source,
                             const std::string& reason) {
  const bool isAdded = ModelOf(currencyId).Add(amount, source, reason);
  if (isAdded)
    OnCurrencyAmountChanged.Raise(currencyId);
  else
    _logService.LogError("Failed to add " + currencyId + " to inventory. Transaction failed.");
  return isAdded;
}

bool CurrencyManager::TrySubtract(const std::string& currencyId, int amount, const std::string& source,
                                  const std::string& reason) {
  ICurrencyModel& model = ModelOf(currencyId);
  // Too small an amount is an ordinary refusal and is logged as such; the error below is for a
  // model that refuses although there is enough.
  if (model.CurrencyAmount() < amount) {
    _logService.Log("Not enough " + currencyId + " for transaction");
    return false;
  }
  const bool isSubtracted = model.Subtract(amount, source, reason);
  if (isSubtracted)
    OnCurrencyAmountChanged.Raise(currencyId);
  else
    _logService.LogError("Failed to remove " + currencyId + " from inventory. Transaction failed.");
  return isSubtracted;
}

void CurrencyManager::AddPendingTransaction(const std::string& currencyId, int amount, const std::string& source,
                                            const std::string& reason) {
  // The profile's data is copied, changed and set back as a whole.
  CurrencyData data = _userProfile.Get<CurrencyData>();
  data.AddPendingTransaction({currencyId, amount, source, reason});
  _userProfile.Set(std::move(data));
}

// Amounts keep their sign: pending 50 and -20 give 30, and no entries give 0.
int CurrencyManager::GetPendingTransactionAmount(const std::string& currencyId) const {
  int sum = 0;
  for (const PendingCurrencyTransaction& transaction : _userProfile.Get<CurrencyData>().pendingTransactions)
    if (transaction.currencyId == currencyId) sum += transaction.amount;
  return sum;
}

void CurrencyManager::ApplyPendingTransactionById(const std::string& currencyId) {
  // A copy, because the loop replaces the profile's data with every transaction it takes off.
  const std::vector<PendingCurrencyTransaction> transactions = _userProfile.Get<CurrencyData>().pendingTransactions;
  for (const auto& [id, amount, source, reason] : transactions) {
    if (id != currencyId) continue;
    // The sign picks the direction: -20 becomes a subtraction of 20.
    if (amount > 0)
      TryAdd(id, amount, source, reason);
    else
      TrySubtract(id, -amount, source, reason);
    // Each is taken off at once: should the program end here, it must not be applied again, and the listeners may have
    // added others.
    CurrencyData data = _userProfile.Get<CurrencyData>();
    data.RemovePendingTransaction({id, amount, source, reason});
    _userProfile.Set(std::move(data));
  }
}

}  // namespace game
