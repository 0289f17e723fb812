/*
 * A log handler that takes a finished message together with its type.
 */
#pragma once

#include "game/LogServiceModule/Infrastructure/ILogHandler.h"

namespace game {

class DebugLogHandler final : public ILogHandler {
 public:
  void LogFormat(const std::string& message, AppLogType appLogType) override;
};

}  // namespace game
