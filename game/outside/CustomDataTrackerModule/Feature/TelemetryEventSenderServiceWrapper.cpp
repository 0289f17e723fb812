/*
 * Turns a name and its data into a UserEvent and queues it in the collector, where it waits until
 * it is taken out.
 */
#include "game/outside/CustomDataTrackerModule/Feature/TelemetryEventSenderServiceWrapper.h"

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {

void TelemetryEventSenderServiceWrapper::SendEvent(const std::string& eventName, const AnalyticsParameters& data) {
  // Only a refused address drops the event. Before the scheduler is initialised the events pass
  // this check and wait in the collector.
  if (_telemetryEventSchedulerService.State() == EventSchedulerState::NotCorrectUrl) return;
  UserEvent event{eventName, data, std::nullopt, TimestampHelper::ToUnixTimestamp(_serverDateTimeProvider.UtcNow())};
  if (const std::optional<Route> window = _navigation.GetCurrentWindow()) event.screenName = window->Path();
  _userEventBatchCollector.AddEvent(std::move(event));
}

}  // namespace game
