#pragma once

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {

// The day of the player's calendar, of a date or of its seconds in a saved record.
inline auto DayOf(DateTime date) { return std::chrono::floor<std::chrono::days>(date); }
inline auto DayOf(int64_t timestamp) { return DayOf(TimestampHelper::ToUnixTimestamp(timestamp)); }

}  // namespace game
