#pragma once

#include "engine/core/Task.h"

namespace game {

// Asks the player to let advertisers follow them, where the system wants that asked: with its own prompt, or first with
// one of the game's that explains it.
class ICustomATTService {
 public:
  virtual ~ICustomATTService() = default;
  virtual bool ShouldRequestAppTrackingNativeAuthorization() = 0;
  virtual bool ShouldRequestAppTrackingCustomAuthorization() = 0;
  virtual Task<> RequestNativeAuthorizationTracking(CancellationToken token) = 0;
  virtual Task<> RequestCustomAuthorizationTracking(CancellationToken token) = 0;
  virtual void UpdateStatus(int cachedAttStatus) = 0;
};

}  // namespace game
