#pragma once

#include <string>

#include "game/base/LogServiceModule/Infrastructure/AppLogType.h"

namespace game {

// Writes the lines that the log service lets pass.
class ILogHandler {
 public:
  virtual ~ILogHandler() = default;
  virtual void LogFormat(const std::string& message, AppLogType appLogType) = 0;
};

}  // namespace game
