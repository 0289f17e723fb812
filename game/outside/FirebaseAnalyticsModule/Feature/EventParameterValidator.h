#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"

namespace game {

// The rules of the app analytics service for names and values. Lengths count UTF-16 units.
class EventParameterValidator {
 public:
  static bool IsValidUserPropertyProperty(const std::string& property);
  static bool IsValidUserPropertyName(const std::string& name);
  static bool IsValidEventName(const std::string& eventName);
  // The names of parameters obey the rules for those of events.
  static bool IsValidParameter(const std::string& key, const AnalyticsValue& value);

  // As it is sent and logged.
  static std::string ToText(const AnalyticsValue& value);
};

}  // namespace game
