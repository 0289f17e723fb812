#pragma once

#include <string>

namespace game {

// One currency: an item of the player's inventory.
class ICurrencyModel {
 public:
  virtual ~ICurrencyModel() = default;
  virtual std::string CurrencyId() const = 0;
  // The item that makes the currency unlimited while the player has it; empty where there is none.
  virtual std::string UnlimitedCurrencyId() const = 0;
  virtual int CurrencyAmount() const = 0;
  virtual bool IsUnlimited() const = 0;
  // Both are false where the inventory refuses.
  virtual bool Add(int amount, const std::string& source, const std::string& reason) = 0;
  // Costs nothing while the currency is unlimited.
  virtual bool Subtract(int amount, const std::string& source, const std::string& reason) = 0;
  virtual void AddUnlimited(const std::string& source, const std::string& reason) = 0;
  virtual void RemoveUnlimited(const std::string& source, const std::string& reason) = 0;
};

}  // namespace game
