#pragma once

#include "engine/data/Log.h"
#include "engine/device/Device.h"

namespace game {

// The talk with the backend, as far as it is worth a line.
class ZephraneLogger {
 public:
  // Also on players' devices.
  static void LogReleaseBuild(const std::string& message) { Log::Info("[Zephrane] {}", message); }
  // For developers only.
  static void Log(const std::string& text) {
    if (engine::Device::Info().isDevelopment) Log::Info(text);
  }
};

}  // namespace game
