/*
 * Sets out how the telemetry is started, with what settings, and how others learn its state.
 */
#pragma once

#include <string>

#include "engine/core/Event.h"

namespace game {

// TelemetryEventSchedulerService counts NotCorrectUrl as initialised too, so IsInitialized() does
// not tell whether events are accepted; State() does. Events are gathered in WaitForInitialization
// but dropped by the sender in NotCorrectUrl.
enum class EventSchedulerState { WaitForInitialization = 0, NotCorrectUrl = 1, Started = 2 };

struct EventInitializationData {
  std::string userId;
  std::string url;
  int intervalInSeconds = 0;
  std::string segmentId;
  int maxEventsPerBatch = 0;
};

// Posts the telemetry events in batches.
class ITelemetryEventSchedulerService {
 public:
  virtual ~ITelemetryEventSchedulerService() = default;
  Event<> OnInitialized;
  virtual EventSchedulerState State() const = 0;
  virtual bool IsInitialized() const = 0;
  virtual void Initialize(EventInitializationData initializationData) = 0;
  virtual bool IsAllowedToSendEvent() const = 0;
  virtual void SetAllowedToSendEvent(bool isAllowed) = 0;
};

}  // namespace game
