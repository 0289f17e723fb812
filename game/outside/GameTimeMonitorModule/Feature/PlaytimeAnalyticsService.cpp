/*
 * Reports the session time as a user property, over and over, until it is stopped.
 */
#include "game/outside/GameTimeMonitorModule/Feature/PlaytimeAnalyticsService.h"

#include "engine/core/Waits.h"

namespace game {

void PlaytimeAnalyticsService::StartTrackingPlaytime() {
  // Ends an earlier loop first, so that a second start does not leave two loops reporting side by
  // side.
  StopTrackingPlaytime();
  _cancellationTokenSource.emplace();
  TrackPlaytime(_cancellationTokenSource->get_token()).Forget();
}

Task<> PlaytimeAnalyticsService::TrackPlaytime(CancellationToken token) {
  while (!token.stop_requested()) {
    // Includes the interval still running, so the value grows between stores.
    const int64_t seconds = _timeManagementService.GetTotalTimeInSecondsByType(TimeControllerType::Session);
    _analytics.SetUserProperty("playtime", static_cast<double>(seconds));
    co_await engine::Delay(1, token);
  }
}

}  // namespace game
