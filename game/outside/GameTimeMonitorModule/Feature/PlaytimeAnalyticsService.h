/*
 * Runs a loop that reads the session time from ITimeManagementService and passes it to the
 * analytics. StartTrackingPlaytime begins it, and StopTrackingPlaytime or Dispose cancels it. It
 * only reads the time: the session counter must be activated elsewhere for the value to grow.
 */
#pragma once

#include "engine/core/Container.h"
#include "engine/core/Task.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/IPlaytimeAnalyticsService.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"

namespace game {

class PlaytimeAnalyticsService final : public Object, public IPlaytimeAnalyticsService, public engine::IDisposable {
 public:
  PlaytimeAnalyticsService(ITimeManagementService& timeManagementService, IAnalytics& analytics)
      : _timeManagementService(timeManagementService), _analytics(analytics) {}

  void StartTrackingPlaytime() override;
  void StopTrackingPlaytime() override { CancelAndDispose(_cancellationTokenSource); }
  void Dispose() override { StopTrackingPlaytime(); }

 private:
  Task<> TrackPlaytime(CancellationToken token);

  ITimeManagementService& _timeManagementService;
  IAnalytics& _analytics;
  // Holds a source while tracking is on. Each start creates a new one, as a source that was
  // stopped cannot be used again.
  std::optional<CancellationTokenSource> _cancellationTokenSource;
};

}  // namespace game
