#pragma once

#include "engine/core/Time.h"

namespace game {

// A calendar date and time, whatever zone it was read in; two of them are compared as they stand.
using DateTime = engine::UtcTime;
using TimeSpan = std::chrono::microseconds;

// The calendar value of a reading in the device's time zone.
inline DateTime AsDateTime(engine::LocalTime time) { return DateTime(time.time_since_epoch()); }

}  // namespace game
