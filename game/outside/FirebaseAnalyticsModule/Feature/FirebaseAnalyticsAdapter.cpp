/*
 * Stands between the game and the app analytics service and lets through only what the validator
 * accepts. Both LogEvent overloads here check parameters and then end in Send, which checks the
 * state and the event's name. SetUserProperty follows the same steps with its own rules. Until
 * Initialize has succeeded, every event and property is refused with a log entry.
 */
#include "game/outside/FirebaseAnalyticsModule/Feature/FirebaseAnalyticsAdapter.h"

#include "engine/data/Log.h"
#include "game/outside/FirebaseAnalyticsModule/Feature/EventParameterValidator.h"

namespace game {

using Validator = EventParameterValidator;

// The id is taken by value because the coroutine uses it after the wait, when a caller's string
// might be gone. With any status but "Available" the adapter stays uninitialised.
Task<> FirebaseAnalyticsAdapter::Initialize(std::string userId) {
  const std::string status = co_await _service.CheckDependencies();
  if (status == "Available") {
    _service.SetUserId(userId);
    _isInitialized = true;
  } else {
    Log::Error("Could not resolve all Firebase dependencies: {}", status);
  }
}

void FirebaseAnalyticsAdapter::LogEvent(const std::string& name, const std::string& paramName,
                                        const AnalyticsValue& paramValue) {
  // A bad parameter is reported here only if the adapter is ready and the name is valid. Otherwise
  // Send is called even so, because it refuses the event and logs the more basic reason.
  if (!_isInitialized || !Validator::IsValidEventName(name) || Validator::IsValidParameter(paramName, paramValue))
    return Send(name, {{paramName, paramValue}});
  Log::Error("[Firebase] Event {} contains an invalid parameter: Key='{}', Value='{}'", name, paramName,
             Validator::ToText(paramValue));
}

// Invalid parameters vanish without a log entry. The event still goes out if none is left.
void FirebaseAnalyticsAdapter::LogEvent(const std::string& name, const std::vector<Parameter>& parameters) {
  std::vector<engine::IAppAnalytics::Parameter> valid;
  for (const Parameter& parameter : parameters)
    if (Validator::IsValidParameter(parameter.key, parameter.value)) valid.push_back({parameter.key, parameter.value});
  Send(name, valid);
}

void FirebaseAnalyticsAdapter::Send(const std::string& name,
                                    const std::vector<engine::IAppAnalytics::Parameter>& parameters) {
  if (!CheckInitialized()) return;
  if (!Validator::IsValidEventName(name))
    return Log::Error("[Firebase] Event {} was not sent due to incorrect name", name);
  // A standard exception from the service ends here, so that failed analytics do not interrupt the
  // game code that logged the event.
  try {
    _service.SendEvent(name, parameters);
  } catch (const std::exception&) {
    Log::Error("[Firebase] An error occurred while logging event {}", name);
  }
}

// Stops at the first failed check, so a call with a bad name and a bad value logs only the name.
// An empty value is refused, so it cannot serve to clear a property.
void FirebaseAnalyticsAdapter::SetUserProperty(const std::string& name, const std::string& property) {
  if (!CheckInitialized()) return;
  if (!Validator::IsValidUserPropertyName(name))
    return Log::Error("[Firebase] Invalid user property name: {}. The name should conform to certain requirements.",
                      name);
  if (!Validator::IsValidUserPropertyProperty(property))
    return Log::Error(
        "[Firebase] Invalid user property value: {}. The property value should conform to certain requirements.",
        property);
  try {
    _service.SetUserProperty(name, property);
  } catch (const std::exception&) {
    Log::Error("[Firebase] An error occurred while logging event {}", name);
  }
}

// Logs on each refused call, so calls made too early show up one by one.
bool FirebaseAnalyticsAdapter::CheckInitialized() const {
  if (!_isInitialized)
    Log::Error("[Firebase] Event cannot be logged because the Firebase Analytics is not initialized.");
  return _isInitialized;
}

}  // namespace game
