#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/online/ZephraneModule/Infrastructure/InventoryChange.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyModel.h"

namespace game {

class BaseCurrencyModel : public ICurrencyModel {
 public:
  std::string CurrencyId() const final { return _currencyId; }
  std::string UnlimitedCurrencyId() const final { return _unlimitedCurrencyId; }
  int CurrencyAmount() const final { return ItemCount(_inventoryProvider, _currencyId); }
  bool IsUnlimited() const final {
    return !_unlimitedCurrencyId.empty() && ItemCount(_inventoryProvider, _unlimitedCurrencyId) > 0;
  }
  bool Add(int amount, const std::string& source, const std::string& reason) final;
  bool Subtract(int amount, const std::string& source, const std::string& reason) final;
  void AddUnlimited(const std::string& source, const std::string& reason) final;
  void RemoveUnlimited(const std::string& source, const std::string& reason) final;

 protected:
  BaseCurrencyModel(IInventoryProvider& inventoryProvider, ITimeProviderSwitcher& clock, std::string currencyId,
                    std::string unlimitedCurrencyId)
      : _inventoryProvider(inventoryProvider),
        _clock(clock),
        _currencyId(std::move(currencyId)),
        _unlimitedCurrencyId(std::move(unlimitedCurrencyId)) {}

 private:
  IInventoryProvider& _inventoryProvider;
  ITimeProviderSwitcher& _clock;
  const std::string _currencyId;
  const std::string _unlimitedCurrencyId;
};

// Experience from duels.
class XpCurrencyModel final : public BaseCurrencyModel {
 public:
  XpCurrencyModel(IInventoryProvider& inventoryProvider, ITimeProviderSwitcher& clock)
      : BaseCurrencyModel(inventoryProvider, clock, CurrencyIds::Xp, "") {}
};

// The items of holiday events.
class HolidayCurrencyModel final : public BaseCurrencyModel {
 public:
  HolidayCurrencyModel(IInventoryProvider& inventoryProvider, ITimeProviderSwitcher& clock)
      : BaseCurrencyModel(inventoryProvider, clock, CurrencyIds::Holiday, CurrencyIds::UnlimitedHoliday) {}
};

}  // namespace game
