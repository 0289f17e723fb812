#pragma once

#include <string>

#include "engine/core/Time.h"

namespace game {

// Measures in seconds, to the hundredth, how long things took.
class RequestTimeTracker {
 public:
  static float CalculateRequestTimeSeconds(engine::UtcTime startTime);
  // The longest that an answer may take and still tell the present time: it may have lain there while the game was
  // paused.
  static constexpr float kLongestWaySeconds = 5;

  // The time since the program was entered; 0, which is logged, while nobody has said when that was.
  static float CalculateTimeFromAppEntryPoint(const std::string& pointName);
  static void SetAppEntryPointTime(engine::UtcTime time);

  static float RealTimeSinceStartup() { return static_cast<float>(engine::Time::Real()); }
};

}  // namespace game
