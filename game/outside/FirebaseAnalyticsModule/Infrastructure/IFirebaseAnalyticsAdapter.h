#pragma once

#include "engine/core/Task.h"

namespace game {

// Sends events to the app analytics service. Before it is initialised they are lost, which is logged.
class IFirebaseAnalyticsAdapter {
 public:
  virtual ~IFirebaseAnalyticsAdapter() = default;
  virtual bool IsInitialized() const = 0;
  virtual engine::Task<> Initialize(std::string userId) = 0;
  virtual void LogEvent(const std::string& name) = 0;
};

}  // namespace game
