#include "game/base/LogServiceModule/Feature/DebugLogHandler.h"

#include "engine/data/Log.h"

namespace game {

void DebugLogHandler::LogFormat(const std::string& message, AppLogType appLogType) {
  switch (appLogType) {
    case AppLogType::Error:
      return Log::Error(message);
    case AppLogType::Info:
      return Log::Info(message);
    case AppLogType::Warning:
      return Log::Warning(message);
    case AppLogType::Exception:
      return Log::Exception(std::runtime_error(message));
  }
}

}  // namespace game
