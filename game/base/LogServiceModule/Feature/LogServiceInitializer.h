#pragma once

#include "engine/core/Container.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/base/LogServiceModule/Feature/LogServiceObject.h"
#include "game/base/LogServiceModule/Infrastructure/ILogService.h"

namespace game {

// Decides at the start which levels are logged on this device.
class LogServiceInitializer final : public engine::IInitializable {
 public:
  LogServiceInitializer(IDebugMode& debugMode, const LogServiceObject& logServiceObject, ILogService& logService)
      : _debugMode(debugMode), _logServiceObject(logServiceObject), _logService(logService) {}

  void Initialize() override {
    std::vector<AppLogType> types;
    if (_debugMode.SometimeWasStartedFromDebugDeeplink()) types = _logServiceObject.GetEnabledLogTypes();
    if (types.empty()) types = {AppLogType::Exception};
    _logService.Initialize(std::move(types));
  }

 private:
  IDebugMode& _debugMode;
  const LogServiceObject& _logServiceObject;
  ILogService& _logService;
};

}  // namespace game
