#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace game {

// What the profile keeps of the baskets of a holiday.
struct HolidayOfferData {
  std::string id;
  std::string state;  // the name of a HolidayOfferState
  int64_t endTime = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("state", state)("endTime", endTime);
  }
};

struct HolidayEventOfferData {
  int64_t lastShownOfferDate = 0;
  std::vector<HolidayOfferData> offers;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("lastShownOfferDate", lastShownOfferDate)("offers", offers);
  }
};

}  // namespace game
