/*
 * Measures time as intervals between a start and an end. Activation and regained focus open an
 * interval; deactivation, lost focus and Dispose close it and add its seconds to the stored total.
 */
#include "game/outside/GameTimeMonitorModule/Feature/TimeManagementService.h"

namespace game {

void TimeManagementService::Initialize() {
  _subscription = _events.OnApplicationFocus.Subscribe([this](bool hasFocus) { FollowFocus(hasFocus); });
}

void TimeManagementService::Dispose() {
  // Stores what the running intervals have brought; their starts exist only in memory and would be
  // lost.
  FollowFocus(false);
  _subscription.Unsubscribe();
}

void TimeManagementService::ActivateController(TimeControllerType type) {
  Counter& counter = _counters[type];
  counter.isActivated = true;
  StartInterval(counter);
}

void TimeManagementService::DeactivateController(TimeControllerType type) {
  Counter& counter = _counters[type];
  counter.isActivated = false;
  EndInterval(type, counter);
}

// Adds the running interval to the stored total: 100 stored and a start 30 seconds ago give 130.
// The lookup creates an inactive counter for a type not seen before, which is why this method is
// not const.
int64_t TimeManagementService::GetTotalTimeInSecondsByType(TimeControllerType type) {
  const std::optional<DateTime> start = _counters[type].start;
  return _gameTimeModel.GetTotalDurationByType(type) + (start ? SecondsSince(*start) : 0);
}

void TimeManagementService::StartInterval(Counter& counter) {
  // Keeps the start of an interval that already runs, so activating twice loses no time.
  if (!counter.start) counter.start = _clock.UtcNow();
}

void TimeManagementService::EndInterval(TimeControllerType type, Counter& counter) {
  // Clears the start as it reads it, so an interval is added once even if the focus is lost first
  // and the counter deactivated later.
  if (const auto start = std::exchange(counter.start, std::nullopt))
    _gameTimeModel.AddDurationByType(type, SecondsSince(*start));
}

void TimeManagementService::FollowFocus(bool hasFocus) {
  for (auto& [type, counter] : _counters) {
    // Without this, regained focus would start counters that were deactivated.
    if (!counter.isActivated) continue;
    if (hasFocus)
      StartInterval(counter);
    else
      EndInterval(type, counter);
  }
}

int64_t TimeManagementService::SecondsSince(DateTime start) const {
  // Cuts off the fraction: 59.9 seconds count as 59.
  return std::chrono::duration_cast<std::chrono::seconds>(_clock.UtcNow() - start).count();
}

}  // namespace game
