#pragma once

#include <string>

#include "engine/core/Time.h"

namespace game {

// Measures in seconds, to the hundredth, how long things took.
class RequestTimeTracker {
 public:
  static float CalculateRequestTimeSeconds(engine::LocalTime startTime);

  // The time since the program was entered; 0, which is logged, while nobody has said when that was.
  static float CalculateTimeFromAppEntryPoint(const std::string& pointName);
  static void SetAppEntryPointTime(engine::LocalTime time);

  static float RealTimeSinceStartup() { return static_cast<float>(engine::Time::Real()); }
};

}  // namespace game
