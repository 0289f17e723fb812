#pragma once

#include "game/outside/CustomDataTrackerModule/Infrastructure/UserEvent.h"

namespace game {

// Writes a batch of telemetry events as the telemetry server reads it.
class EventDataJsonBuilder {
 public:
  static std::string CreateEventData(const std::string& userId, const std::string& segmentId,
                                     const std::vector<UserEvent>& userEvents);
};

}  // namespace game
