#pragma once

#include <cstdint>

#include "game/base/LocalizationService/Infrastructure/IL12.h"

namespace game {

// The letters after days, hours, minutes and seconds.
struct TimerSigns {
  std::string day, hours, minutes, seconds;

  static TimerSigns Of(const IL12& l12);
};

// A time left, in whole seconds, as a text.

// "277h 46m 40s"
std::string ToTimeFormat(int64_t time, const TimerSigns& signs);
// "11d 13h 46m", below a day "13h 46m 40s"
std::string ToDateTimeFormat(int64_t time, const TimerSigns& signs);
// "11d 2h", below a day "02h 46m", below an hour "46m 40s"
std::string ToShortTimeFormat(int64_t time, const TimerSigns& signs);
// "11:02:46:40", below a day "02:46:40"
std::string ToShortDigitsFormat(int64_t time);

inline std::string ToTimeFormat(int64_t time, const IL12& l12) { return ToTimeFormat(time, TimerSigns::Of(l12)); }
inline std::string ToDateTimeFormat(int64_t time, const IL12& l12) {
  return ToDateTimeFormat(time, TimerSigns::Of(l12));
}
inline std::string ToShortTimeFormat(int64_t time, const IL12& l12) {
  return ToShortTimeFormat(time, TimerSigns::Of(l12));
}

// The name of a month, from 1 to 12.
std::string GetMonthName(int month, const IL12& l12);

}  // namespace game
