#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

#include <fmt/format.h>

#include "game/base/Helpers/Infrastructure/MiscellaneousHelpers.h"

namespace game {
namespace {

using namespace std::chrono;

struct Parts {
  explicit Parts(DateTime time) : Parts(time, floor<days>(time)) {}
  Parts(DateTime time, sys_days day) : date(day), time(floor<seconds>(time - day)) {}
  int Year() const { return static_cast<int>(date.year()); }
  unsigned Month() const { return static_cast<unsigned>(date.month()); }
  unsigned Day() const { return static_cast<unsigned>(date.day()); }
  year_month_day date;
  hh_mm_ss<seconds> time;
};

// Hours of the day, minutes and seconds, each with the duration's sign dropped.
struct Clock {
  explicit Clock(TimeSpan duration) {
    const int64_t total = std::abs(duration_cast<std::chrono::seconds>(duration).count());
    hours = total / 3600 % 24;
    minutes = total / 60 % 60;
    seconds = total % 60;
  }
  std::string MinutesAndSeconds() const { return fmt::format("{:02}:{:02}", minutes, seconds); }
  int64_t hours, minutes, seconds;
};

bool IsUnderAnHour(TimeSpan duration) { return duration < hours(1); }

std::string InHoursOrMinutes(TimeSpan duration, const char* space) {
  const double minutes = duration_cast<std::chrono::duration<double, std::ratio<60>>>(duration).count();
  const bool isUnderAnHour = IsUnderAnHour(duration);
  const std::string number = fmt::format("{}", isUnderAnHour ? minutes : minutes / 60);
  return MiscellaneousHelpers::InCurrentCulture(number) + space + (isUnderAnHour ? "min" : "h");
}

}  // namespace

int64_t TimestampHelper::ToUnixTimestamp(DateTime dateTime) {
  return duration_cast<seconds>(dateTime.time_since_epoch()).count();
}

DateTime TimestampHelper::ToUnixTimestamp(int64_t timestamp) { return DateTime(seconds(timestamp)); }

std::string TimestampHelper::ToAmplitudeTimestamp(DateTime dateTime) {
  const Parts parts(dateTime);
  return fmt::format("{}T{:02}:{:02}:{:02}", ToAnalyticsDate(dateTime), parts.time.hours().count(),
                     parts.time.minutes().count(), parts.time.seconds().count());
}

std::string TimestampHelper::ToAnalyticsDate(DateTime date) {
  return fmt::format("{}-{:02}", ToAnalyticsMonth(date), Parts(date).Day());
}

std::string TimestampHelper::ToAnalyticsMonth(DateTime date) {
  return fmt::format("{:04}-{:02}", Parts(date).Year(), Parts(date).Month());
}

std::string TimestampHelper::ToUiString(TimeSpan duration) {
  const Clock clock(duration);
  return IsUnderAnHour(duration) ? clock.MinutesAndSeconds() : fmt::format("{}h", clock.hours);
}

std::string TimestampHelper::ToFullUiString(TimeSpan duration) {
  const Clock clock(duration);
  return fmt::format("{:02}:{}", clock.hours, clock.MinutesAndSeconds());
}

std::string TimestampHelper::ToHoursOrMinutes(TimeSpan duration) { return InHoursOrMinutes(duration, ""); }
std::string TimestampHelper::ToHoursOrMinutesWithSpace(TimeSpan duration) { return InHoursOrMinutes(duration, " "); }

std::string TimestampHelper::ToHoursAndMinutes(TimeSpan duration) {
  const Clock clock(duration);
  return IsUnderAnHour(duration) ? clock.MinutesAndSeconds() : fmt::format("{:02}h:{:02}m", clock.hours, clock.minutes);
}

}  // namespace game
