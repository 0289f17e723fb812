#pragma once

#include "engine/core/Task.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// The game's clock. Modules take it as ITimeProviderSwitcher.
class IServerDateTimeProvider {
 public:
  virtual ~IServerDateTimeProvider() = default;
  virtual DateTime UtcNow() = 0;
  // As the device shows it, wherever the player is now; at most twelve hours away from UtcNow.
  virtual DateTime LocalNow() = 0;
  // Asks the server for its time.
  virtual Task<DateTime> GetServerDateTime(CancellationToken token = {}) = 0;
  // Corrects the clock by the server's, and tells whether that answered. A call while that is under way ends with it.
  virtual Task<bool> Sync(CancellationToken token = {}) = 0;
  virtual void SetServerTime(DateTime serverDateTime) = 0;
};

}  // namespace game
