#pragma once

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// A day of the calendar. Without one it is the first of all.
struct Date {
  int year = 1;
  int month = 1;  // from 1 to 12
  int day = 1;

  auto operator<=>(const Date&) const = default;

  // A text such as "2027-01-31" for a failing test.
  friend std::ostream& operator<<(std::ostream& stream, const Date& date) {
    return stream << date.year << '-' << date.month << '-' << date.day;
  }
};

Date ToDate(DateTime dateTime);
int DaysInMonth(int year, int month);
// From 0 for Sunday to 6 for Saturday.
int WeekdayOf(const Date& date);

}  // namespace game
