#include "game/player/Coins/Feature/BaseCurrencyModel.h"

#include "engine/data/Log.h"
#include "game/online/ZephraneModule/Infrastructure/InventoryChange.h"

namespace game {

bool BaseCurrencyModel::Add(int amount, const std::string& source, const std::string& reason) {
  return Change(_currencyId, amount, source, reason);
}

bool BaseCurrencyModel::Subtract(int amount, const std::string& source, const std::string& reason) {
  if (!IsUnlimited()) return Change(_currencyId, -amount, source, reason);
  Log::Info("Currency is unlimited, no need to subtract. Id: {}", _currencyId);
  return true;
}

void BaseCurrencyModel::AddUnlimited(const std::string& source, const std::string& reason) {
  if (!_unlimitedCurrencyId.empty() && !IsUnlimited()) Change(_unlimitedCurrencyId, 1, source, reason);
}

void BaseCurrencyModel::RemoveUnlimited(const std::string& source, const std::string& reason) {
  if (IsUnlimited()) Change(_unlimitedCurrencyId, -CountOf(_unlimitedCurrencyId), source, reason);
}

int BaseCurrencyModel::CountOf(const std::string& itemId) const {
  const IInventory* const inventory = _inventoryProvider.CurrentInventory();
  return inventory ? inventory->GetCount(itemId) : 0;
}

bool BaseCurrencyModel::Change(const std::string& itemId, int amount, const std::string& source,
                               const std::string& reason) {
  IInventory* const inventory = _inventoryProvider.CurrentInventory();
  return inventory &&
         inventory->MakeInventoryTransaction({MakeInventoryChange(*inventory, _clock, itemId, amount, source, reason)});
}

}  // namespace game
