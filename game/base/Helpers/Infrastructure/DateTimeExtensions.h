#pragma once

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// Whether the date is the one on the device's calendar.
inline bool IsToday(DateTime date) {
  using std::chrono::days, std::chrono::floor;
  return floor<days>(date) == floor<days>(AsDateTime(engine::Clock::LocalNow()));
}

}  // namespace game
