#pragma once

#include "engine/data/Log.h"

namespace game {

// What goes wrong with ads is told under one name. What goes well is not worth a line.
struct AdLogger {
  static void LogError(const std::string& message) { Log::Error("{} {}", kPrefix, message); }
  static void LogWarning(const std::string& message) { Log::Warning("{} {}", kPrefix, message); }

  static constexpr char kPrefix[] = "[ADS] ";
};

}  // namespace game
