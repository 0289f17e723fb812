#pragma once

#include <vector>

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/LogServiceModule/Infrastructure/AppLogType.h"

namespace game {

struct LogType {
  AppLogType logType = AppLogType::Exception;
  bool isEnabled = false;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("logType", logType)("isEnabled", isEnabled);
  }
};

// The levels that testers see.
struct LogServiceObject {
  std::vector<LogType> logTypeData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("logTypeData", logTypeData);
  }

  // In their order, each once.
  std::vector<AppLogType> GetEnabledLogTypes() const {
    std::vector<AppLogType> enabled;
    for (const LogType& type : logTypeData)
      if (type.isEnabled && !Contains(enabled, type.logType)) enabled.push_back(type.logType);
    return enabled;
  }
};

}  // namespace game
