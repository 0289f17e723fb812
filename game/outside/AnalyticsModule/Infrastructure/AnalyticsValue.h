#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <variant>

namespace game {

// A parameter of an analytics event.
using AnalyticsValue = std::variant<std::string, bool, int64_t, double>;
using AnalyticsParameters = std::map<std::string, AnalyticsValue>;

}  // namespace game
