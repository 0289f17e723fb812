#pragma once

#include <exception>
#include <string>
#include <vector>

#include "game/base/LogServiceModule/Infrastructure/AppLogType.h"

namespace game {

// The log of all modules. Players' devices let exceptions pass and nothing else, testers' the chosen levels. Messages
// begin with the module's name in brackets. May be called from any thread.
class ILogService {
 public:
  virtual ~ILogService() = default;
  // Sets the levels that pass, in the order in which they are told; exceptions always do.
  virtual void Initialize(std::vector<AppLogType> types) = 0;
  virtual void Log(const std::string& message) = 0;
  virtual void LogWarning(const std::string& message) = 0;
  virtual void LogError(const std::string& message) = 0;
  virtual void LogException(const std::exception& exception) = 0;
};

}  // namespace game
