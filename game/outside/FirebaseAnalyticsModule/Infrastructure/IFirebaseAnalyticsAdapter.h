#pragma once

#include "engine/core/Task.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// Sends events to the app analytics service, which has rules for their names and values. What breaks them is not sent,
// and neither is what comes before the service is initialised; the log tells.
class IFirebaseAnalyticsAdapter {
 public:
  struct Parameter {
    std::string key;
    AnalyticsValue value;
  };

  virtual ~IFirebaseAnalyticsAdapter() = default;
  virtual bool IsInitialized() const = 0;
  virtual Task<> Initialize(std::string userId) = 0;
  virtual void LogEvent(const std::string& name) = 0;
  // The event stands or falls with its one parameter.
  virtual void LogEvent(const std::string& name, const std::string& paramName, const AnalyticsValue& paramValue) = 0;
  // Parameters that break the rules are left out.
  virtual void LogEvent(const std::string& name, const std::vector<Parameter>& parameters) = 0;
  virtual void SetUserProperty(const std::string& name, const std::string& property) = 0;
};

}  // namespace game
