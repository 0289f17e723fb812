/*
 * Keeps two do-not-sell flags as a profile record, and a third that stays true until a first
 * update clears it.
 */
#pragma once

namespace game {

struct AdvertisementSettingsData {
  bool userDoNotSell = false;
  bool lastDoNotSell = false;
  bool isFirstDoNotSellFlagUpdate = true;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("userDoNotSell", userDoNotSell)("lastDoNotSell", lastDoNotSell);
    fields("isFirstDoNotSellFlagUpdate", isFirstDoNotSellFlagUpdate);
  }
};

}  // namespace game
