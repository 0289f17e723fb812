#include "game/base/Helpers/Infrastructure/Date.h"

namespace game {

using namespace std::chrono;

Date ToDate(DateTime dateTime) {
  const year_month_day date(floor<days>(dateTime));
  return {int{date.year()}, static_cast<int>(unsigned{date.month()}), static_cast<int>(unsigned{date.day()})};
}

int DaysInMonth(int year, int month) {
  const year_month_day_last end = std::chrono::year(year) / month / last;
  return static_cast<int>(unsigned{end.day()});
}

int WeekdayOf(const Date& date) {
  const sys_days day = year(date.year) / date.month / date.day;
  return static_cast<int>(weekday(day).c_encoding());
}

}  // namespace game
