#pragma once

#include <cstdint>
#include <string>

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// Turns dates and durations into Unix seconds and texts. Dates are taken as they stand, in no time zone.
class TimestampHelper {
 public:
  // Whole seconds since 1970, truncated toward zero.
  static int64_t ToUnixTimestamp(DateTime dateTime);
  static DateTime ToUnixTimestamp(int64_t timestamp);

  // "2024-05-31T17:04:09", "2024-05-31", "2024-05".
  static std::string ToAmplitudeTimestamp(DateTime dateTime);
  static std::string ToAnalyticsDate(DateTime date);
  static std::string ToAnalyticsMonth(DateTime date);

  // "59:59", and from an hour on the hours of the day: "1h".
  static std::string ToUiString(TimeSpan duration);
  // "01:59:59", without days.
  static std::string ToFullUiString(TimeSpan duration);
  // "1.5min" or "1.5h".
  static std::string ToHoursOrMinutes(TimeSpan duration);
  static std::string ToHoursOrMinutesWithSpace(TimeSpan duration);
  // "59:59" or "01h:30m".
  static std::string ToHoursAndMinutes(TimeSpan duration);
};

}  // namespace game
