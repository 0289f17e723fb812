#pragma once

#include "engine/core/Event.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// The device's clock, corrected by what a web server says the time is.
class IUnbiasedTime {
 public:
  virtual ~IUnbiasedTime() = default;
  Event<bool> OnTimeSyncUpdated;  // whether the server answered
  virtual DateTime UtcNow() = 0;
  virtual bool IsInitialized() const = 0;
  virtual DateTime LocalNow() = 0;
  // Starts asking the server and returns at once.
  virtual void Sync() = 0;
};

}  // namespace game
