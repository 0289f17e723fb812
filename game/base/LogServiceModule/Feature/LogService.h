#pragma once

#include "game/base/LogServiceModule/Infrastructure/ILogHandler.h"
#include "game/base/LogServiceModule/Infrastructure/ILogService.h"

namespace game {

class LogService final : public ILogService {
 public:
  explicit LogService(ILogHandler& logHandler) : _logHandler(logHandler) {}

  void Initialize(std::vector<AppLogType> types) override;
  void Log(const std::string& message) override { Write(message, AppLogType::Info); }
  void LogWarning(const std::string& message) override { Write(message, AppLogType::Warning); }
  void LogError(const std::string& message) override { Write(message, AppLogType::Error); }
  void LogException(const std::exception& exception) override { Write(exception.what(), AppLogType::Exception); }

 private:
  void Write(const std::string& message, AppLogType type);

  ILogHandler& _logHandler;
  std::vector<AppLogType> _allowedLogTypes;
};

}  // namespace game
