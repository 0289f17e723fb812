#pragma once

#include <exception>
#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace game {

// Adds to crash reports what helps to understand them. Before it is initialised it only warns.
class ICrashlyticsManager {
 public:
  virtual ~ICrashlyticsManager() = default;
  virtual bool IsInitialized() const = 0;
  virtual Task<> Initialize(std::string userId) = 0;
  // The values are joined by "/".
  virtual void SetCustomKey(const std::string& key, const std::vector<std::string>& values) = 0;
  virtual void SendLog(const std::string& message) = 0;
  virtual void SendException(const std::exception& exception) = 0;
};

}  // namespace game
