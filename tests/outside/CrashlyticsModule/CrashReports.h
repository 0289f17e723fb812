/*
 * Stands in for the crash reporter and keeps messages in memory, where a test can read them.
 */
#pragma once

#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

// Crash reports that are sent nowhere.
struct CrashReports final : ICrashlyticsManager {
  bool IsInitialized() const override { return true; }
  Task<> Initialize(std::string) override { return CompletedTask(); }
  void SetCustomKey(const std::string&, const std::vector<std::string>&) override {}
  // Logs and exception texts share one list in order of arrival, so an entry does not tell which
  // it was.
  void SendLog(const std::string& message) override { messages.push_back(message); }
  void SendException(const std::exception& exception) override { messages.push_back(exception.what()); }
  std::vector<std::string> messages;
};

}  // namespace game
