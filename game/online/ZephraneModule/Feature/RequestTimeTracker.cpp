/*
 * Measures the time from a given start, or from a stored entry point, to now.
 */
#include "game/online/ZephraneModule/Feature/RequestTimeTracker.h"

#include <cmath>
#include <optional>

#include "engine/data/Log.h"

namespace game {
namespace {

std::optional<engine::UtcTime>& EntryPointTime() {
  // Empty until SetAppEntryPointTime is called; a later call replaces the time.
  static std::optional<engine::UtcTime> time;
  return time;
}

}  // namespace

float RequestTimeTracker::CalculateRequestTimeSeconds(engine::UtcTime startTime) {
  const std::chrono::duration<float> passed = engine::Clock::UtcNow() - startTime;
  // 1.237 seconds become 123.7, then 124, and so 1.24. The UTC clock can be set back, which would
  // make the result negative.
  return std::nearbyint(passed.count() * 100) / 100;
}

float RequestTimeTracker::CalculateTimeFromAppEntryPoint(const std::string& pointName) {
  if (EntryPointTime()) return CalculateRequestTimeSeconds(*EntryPointTime());
  Log::Error("Start time is not set. Call SetAppEntryPointTime before using this method. Request: {} will return 0.",
             pointName);
  return 0;
}

void RequestTimeTracker::SetAppEntryPointTime(engine::UtcTime time) { EntryPointTime() = time; }

}  // namespace game
