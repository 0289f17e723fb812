/*
 * Completes events with what their callers do not know and puts them in the queue. Nothing is
 * posted here: SendEvent asks the scheduler only for its state, and the collector receives the
 * finished event.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSchedulerService.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/ITelemetryEventSenderServiceWrapper.h"
#include "game/outside/CustomDataTrackerModule/Infrastructure/IUserEventBatchCollector.h"

namespace game {

// Use it through its interface. The override hides the three-argument SendEvent of the base for
// calls on this type, and it does not repeat the default for the data.
class TelemetryEventSenderServiceWrapper final : public ITelemetryEventSenderServiceWrapper {
 public:
  // Keeps references only, so the four services must outlive this object.
  TelemetryEventSenderServiceWrapper(ITelemetryEventSchedulerService& telemetryEventSchedulerService,
                                     IUserEventBatchCollector& userEventBatchCollector, INavigation& navigation,
                                     IServerDateTimeProvider& serverDateTimeProvider)
      : _telemetryEventSchedulerService(telemetryEventSchedulerService),
        _userEventBatchCollector(userEventBatchCollector),
        _navigation(navigation),
        _serverDateTimeProvider(serverDateTimeProvider) {}

  // The event is lost where the telemetry has no valid address.
  void SendEvent(const std::string& eventName, const AnalyticsParameters& data) override;

 private:
  ITelemetryEventSchedulerService& _telemetryEventSchedulerService;
  IUserEventBatchCollector& _userEventBatchCollector;
  // May have no current window; the event then keeps an empty screenName.
  INavigation& _navigation;
  IServerDateTimeProvider& _serverDateTimeProvider;
};

}  // namespace game
