#pragma once

#include "engine/platform/ICrashReports.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Writes down what would be reported.
class CrashReportsStandIn final : public StandIn, public ICrashReports {
 public:
  CrashReportsStandIn() : StandIn("CrashReports") {}

  Task<std::string> CheckDependencies() override { return Answer<std::string>("CheckDependencies", "Available"); }
  void SetCollectionEnabled(bool enabled) override { Record("SetCollectionEnabled", "enabled", enabled); }
  void SetUserId(const std::string& userId) override { Record("SetUserId", "userId", userId); }
  void SetKey(const std::string& key, const std::string& value) override {
    Record("SetKey", "key", key, "value", value);
  }
  void AddLine(const std::string& line) override { Record("AddLine", "line", line); }
  void SendException(const std::exception& exception) override {
    Record("SendException", "message", std::string(exception.what()));
  }
};

}  // namespace engine
