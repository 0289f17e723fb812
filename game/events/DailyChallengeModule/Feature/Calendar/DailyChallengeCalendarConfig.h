#pragma once

#include "engine/templates/Template.h"

namespace game {

// The month pictures that ship with the game. One without a year serves all of them.
class DailyChallengeCalendarConfig final : public Component {
 public:
  static inline const ComponentClass<DailyChallengeCalendarConfig> registered;

  // Nothing for a month without a picture.
  Asset<engine::Sprite> GetMonthImage(int year, int month) const {
    for (const CalendarEntry& entry : calendarEntries)
      if ((entry.year == 0 || entry.year == year) && entry.month == month) return entry.image;
    return {};
  }

  void Bind(Fields& fields) override { fields.Optional("calendarEntries", calendarEntries); }

 private:
  struct CalendarEntry {
    int year = 0;
    int month = 0;
    Asset<engine::Sprite> image;

    void Bind(Fields& fields) { fields("year", year)("month", month)("image", image); }
  };

  std::vector<CalendarEntry> calendarEntries;
};

}  // namespace game
