#pragma once

#include "engine/core/Task.h"

namespace engine {

// Collects crashes and failures, with what helps to understand them.
class ICrashReports {
 public:
  virtual ~ICrashReports() = default;
  // Repairs what the service needs on this device; "Available" when it can be used.
  virtual Task<std::string> CheckDependencies() = 0;
  virtual void SetCollectionEnabled(bool enabled) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
  virtual void SetKey(const std::string& key, const std::string& value) = 0;
  // A line for the next report.
  virtual void AddLine(const std::string& line) = 0;
  virtual void SendException(const std::exception& exception) = 0;
};

}  // namespace engine
