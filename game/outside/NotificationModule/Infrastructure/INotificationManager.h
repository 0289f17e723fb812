#pragma once

#include "engine/core/Task.h"

namespace game {

// Connects the game to the service that brings messages to players while the game is closed.
class INotificationManager {
 public:
  virtual ~INotificationManager() = default;
  virtual bool IsInitialized() const = 0;
  virtual Task<> InitializeAsync(std::string appId, bool shouldAskForPermission, CancellationToken token = {}) = 0;
  virtual void SendTag(const std::string& tagName, const std::string& value) = 0;
  virtual void SetUserId(const std::string& userId) = 0;
};

}  // namespace game
