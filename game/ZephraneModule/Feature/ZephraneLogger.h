#pragma once

#include "engine/data/Log.h"

namespace game {

// What the backend's clients have to tell even on players' devices.
class ZephraneLogger {
 public:
  static void LogReleaseBuild(const std::string& message) { engine::Log::Info("[Zephrane] {}", message); }
};

}  // namespace game
