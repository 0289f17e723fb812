#pragma once

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// Whether the date is the one on the device's calendar.
inline bool IsToday(DateTime date) {
  using std::chrono::days, std::chrono::floor;
  return floor<days>(date) == floor<days>(AsDateTime(engine::Clock::LocalNow()));
}

// The device's own date and time, at most twelve hours from the true one.
inline DateTime LocalTimeAt(DateTime utcNow) {
  constexpr std::chrono::hours MaxDeviationFromUtcHours(12);
  return std::clamp(AsDateTime(engine::Clock::LocalNow()), utcNow - MaxDeviationFromUtcHours,
                    utcNow + MaxDeviationFromUtcHours);
}

}  // namespace game
