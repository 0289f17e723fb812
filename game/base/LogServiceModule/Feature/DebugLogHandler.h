#pragma once

#include "game/base/LogServiceModule/Infrastructure/ILogHandler.h"

namespace game {

class DebugLogHandler final : public ILogHandler {
 public:
  void LogFormat(const std::string& message, AppLogType appLogType) override;
};

}  // namespace game
