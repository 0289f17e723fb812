#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Hands events to the game's own telemetry, with the open screen and the server's time.
class ITelemetryEventSenderServiceWrapper {
 public:
  virtual ~ITelemetryEventSenderServiceWrapper() = default;
  virtual void SendEvent(const std::string& eventName, const AnalyticsParameters& data = {}) = 0;
  void SendEvent(const std::string& eventName, const std::string& parameterName, const AnalyticsValue& parameter) {
    SendEvent(eventName,
              parameterName.empty() ? AnalyticsParameters() : AnalyticsParameters{{parameterName, parameter}});
  }
};

}  // namespace game
