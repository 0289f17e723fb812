/*
 * Sends the collected telemetry events in batches. Initialize accepts an https address and starts
 * Run, which looks at the collector about once a second and calls SendBatch when a batch is full
 * or the interval is over. Failed sending is logged and does not end the loop; the token from
 * _lifetime does.
 */
#include "game/outside/CustomDataTrackerModule/Feature/TelemetryEventSchedulerService.h"

#include <fmt/ranges.h>

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "engine/net/Http.h"
#include "game/outside/CustomDataTrackerModule/Feature/EventDataJsonBuilder.h"

namespace game {

void TelemetryEventSchedulerService::Initialize(EventInitializationData initializationData) {
  if (IsInitialized()) return;
  // Copied because the data is moved into Run before the address is logged.
  const std::string url = initializationData.url;
  if (url.starts_with("https://")) {
    _state = EventSchedulerState::Started;
    Run(std::move(initializationData), _lifetime.get_token()).Forget();
    Log::Info("TelemetryService Event scheduler initialized with URL {}", url);
  } else {
    _state = EventSchedulerState::NotCorrectUrl;
    if (url.empty())
      Log::Info("TelemetryService Telemetry URL is not set in title data");
    else
      Log::Error("TelemetryService Telemetry URL is not safe: {}", url);
  }
  // Raised for a refused address as well, so listeners can't take it to mean that the scheduler
  // runs.
  OnInitialized.Raise();
}

Task<> TelemetryEventSchedulerService::Run(EventInitializationData settings, CancellationToken token) {
  Log::Info("TelemetryService Launching event scheduler");
  // With a limit of 0 even an empty batch would count as full, and the loop would go round without
  // reaching its delay.
  settings.maxEventsPerBatch = std::max(1, settings.maxEventsPerBatch);
  int waited = 0;
  while (!token.stop_requested()) {
    const bool isFull = std::ssize(_userEventBatchCollector.EventBatch()) >= settings.maxEventsPerBatch;
    // With a limit of 10 and an interval of 30, ten events go out at the next look, while three
    // wait until 30 seconds are counted.
    if (_isAllowedToSendEvent && (isFull || waited >= settings.intervalInSeconds)) {
      co_await SendBatch(settings, token);
      // Starts again after an empty or failed sending too, so the next try by time waits a whole
      // interval.
      waited = 0;
      // Looks for another full batch at once, without the delay of a second.
      if (isFull) continue;
    }
    co_await engine::Quiet(engine::Delay(1, token));
    // Time during which sending is not allowed does not count towards the interval.
    if (_isAllowedToSendEvent) ++waited;
  }
}

Task<> TelemetryEventSchedulerService::SendBatch(EventInitializationData settings, CancellationToken token) {
  const std::vector<UserEvent> events = _userEventBatchCollector.PeekEvents(settings.maxEventsPerBatch);
  // Reached when the interval ends without new events; no request is made.
  if (events.empty()) co_return Log::Info("TelemetryService Event data is empty, skipping sending");
  std::vector<std::string> names;
  for (const UserEvent& event : events) names.push_back(event.eventName);
  Log::Info("TelemetryService Sending events name: {} to {}", fmt::join(names, ","), settings.url);
  try {
    engine::HttpRequest request{.url = settings.url, .method = engine::HttpMethod::Post};
    request.headers = {{"Content-Type", "application/json"}};
    request.body = EventDataJsonBuilder::CreateEventData(settings.userId, settings.segmentId, events);
    Log::Info("Sending telemetry data...");
    const engine::HttpAnswer answer = co_await engine::Http::Send(request, token);
    engine::Http::Require(answer);
    // Follows the check of the answer, so a refused request is not logged as sent.
    Log::Info("Telemetry data sent successfully!");
  } catch (const engine::OperationCanceledException&) {
  } catch (const std::exception& exception) {
    Log::Error("Failed to send telemetry data: {}", exception.what());
  }
}

}  // namespace game
