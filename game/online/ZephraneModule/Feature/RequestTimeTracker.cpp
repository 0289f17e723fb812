#include "game/online/ZephraneModule/Feature/RequestTimeTracker.h"

#include <cmath>
#include <optional>

#include "engine/data/Log.h"

namespace game {
namespace {

std::optional<engine::LocalTime>& EntryPointTime() {
  static std::optional<engine::LocalTime> time;
  return time;
}

}  // namespace

float RequestTimeTracker::CalculateRequestTimeSeconds(engine::LocalTime startTime) {
  const std::chrono::duration<float> passed = engine::Clock::LocalNow() - startTime;
  return std::nearbyint(passed.count() * 100) / 100;
}

float RequestTimeTracker::CalculateTimeFromAppEntryPoint(const std::string& pointName) {
  if (EntryPointTime()) return CalculateRequestTimeSeconds(*EntryPointTime());
  Log::Error("Start time is not set. Call SetAppEntryPointTime before using this method. Request: {} will return 0.",
             pointName);
  return 0;
}

void RequestTimeTracker::SetAppEntryPointTime(engine::LocalTime time) { EntryPointTime() = time; }

}  // namespace game
