#pragma once

namespace game {

struct CurrencyIds {
  static constexpr char Xp[] = "currency/xp";
  static constexpr char Holiday[] = "currency/holiday";
  static constexpr char UnlimitedHoliday[] = "holiday/unlimitedCurrency";
};

}  // namespace game
