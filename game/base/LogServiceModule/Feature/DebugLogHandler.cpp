#include "game/base/LogServiceModule/Feature/DebugLogHandler.h"

#include "engine/data/Log.h"

namespace game {

void DebugLogHandler::LogFormat(const std::string& message, AppLogType appLogType) {
  switch (appLogType) {
    case AppLogType::Error:
      return engine::Log::Error(message);
    case AppLogType::Info:
      return engine::Log::Info(message);
    case AppLogType::Warning:
      return engine::Log::Warning(message);
    case AppLogType::Exception:
      return engine::Log::Exception(std::runtime_error(message));
  }
}

}  // namespace game
