/*
 * Turns a number of seconds into timer texts. Parts splits the time into days and remainders, Two
 * pads a number to two digits, and each format picks the parts it shows by the length of the time.
 * The signs come from the localization through TimerSigns::Of, or from the caller.
 */
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"

#include <fmt/format.h>

namespace game {
namespace {

constexpr int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;

struct Parts {
  // Division truncates towards zero, so a negative time gives parts that are negative or zero: -90
  // gives minutes -1 and seconds -30.
  explicit Parts(int64_t time)
      : days(time / kDay), hours(time % kDay / kHour), minutes(time % kHour / kMinute), seconds(time % kMinute) {}
  int64_t days, hours, minutes, seconds;
};

// At least two digits, the sign not counted.
std::string Two(int64_t number) { return fmt::format("{}{:02}", number < 0 ? "-" : "", std::abs(number)); }

}  // namespace

TimerSigns TimerSigns::Of(const IL12& l12) {
  // A missing translation leaves its sign empty; the digits are still shown.
  return {l12["timer/d"].value_or(""), l12["timer/h"].value_or(""), l12["timer/m"].value_or(""),
          l12["timer/s"].value_or("")};
}

std::string ToTimeFormat(int64_t time, const TimerSigns& signs) {
  const Parts parts(time);
  // Takes all hours, not parts.hours, because no days are shown: 1000000 seconds give 277, where
  // parts.hours is 13.
  return Two(time / kHour) + signs.hours + " " + Two(parts.minutes) + signs.minutes + " " + Two(parts.seconds) +
         signs.seconds;
}

std::string ToDateTimeFormat(int64_t time, const TimerSigns& signs) {
  if (time < kDay) return ToTimeFormat(time, signs);
  const Parts parts(time);
  return std::to_string(parts.days) + signs.day + " " + Two(parts.hours) + signs.hours + " " + Two(parts.minutes) +
         signs.minutes;
}

std::string ToShortTimeFormat(int64_t time, const TimerSigns& signs) {
  const Parts parts(time);
  // The hours are not padded here, unlike in the shorter forms below.
  if (time >= kDay) return fmt::format("{}{} {}{}", parts.days, signs.day, parts.hours, signs.hours);
  if (time >= kHour) return Two(parts.hours) + signs.hours + " " + Two(parts.minutes) + signs.minutes;
  return Two(parts.minutes) + signs.minutes + " " + Two(parts.seconds) + signs.seconds;
}

std::string ToShortDigitsFormat(int64_t time) {
  const Parts parts(time);
  return (time >= kDay ? Two(parts.days) + ":" : "") + Two(parts.hours) + ":" + Two(parts.minutes) + ":" +
         Two(parts.seconds);
}

std::string GetMonthName(int month, const IL12& l12) { return l12["month/" + std::to_string(month)].value_or(""); }

}  // namespace game
