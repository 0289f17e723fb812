#include "game/player/Coins/Feature/BaseCurrencyModel.h"

#include "engine/data/Log.h"

namespace game {

bool BaseCurrencyModel::Add(int amount, const std::string& source, const std::string& reason) {
  return ChangeItem(_inventoryProvider, _clock, _currencyId, amount, source, reason);
}

bool BaseCurrencyModel::Subtract(int amount, const std::string& source, const std::string& reason) {
  if (!IsUnlimited()) return ChangeItem(_inventoryProvider, _clock, _currencyId, -amount, source, reason);
  Log::Info("Currency is unlimited, no need to subtract. Id: {}", _currencyId);
  return true;
}

void BaseCurrencyModel::AddUnlimited(const std::string& source, const std::string& reason) {
  if (!_unlimitedCurrencyId.empty() && !IsUnlimited())
    ChangeItem(_inventoryProvider, _clock, _unlimitedCurrencyId, 1, source, reason);
}

void BaseCurrencyModel::RemoveUnlimited(const std::string& source, const std::string& reason) {
  if (IsUnlimited())
    ChangeItem(_inventoryProvider, _clock, _unlimitedCurrencyId, -ItemCount(_inventoryProvider, _unlimitedCurrencyId),
               source, reason);
}

}  // namespace game
