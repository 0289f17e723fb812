#pragma once

#include "engine/core/Task.h"

namespace game {

enum class InternetConnectionState { Connected = 0, Disconnected = 1 };

// Tells whether the internet can be reached. It looks only when somebody asks.
class IInternetConnectionChecker {
 public:
  virtual ~IInternetConnectionChecker() = default;
  Event<bool> InternetStateChanged;  // true when the connection is back
  // What the last look found; true before the first.
  virtual bool WasLastConnectionSuccessful() const = 0;
  virtual Task<bool> CheckInternetConnectionAsync(CancellationToken token = {}) = 0;
  // Looks up to so many times, with a wait after each failure.
  virtual Task<bool> CheckConnectionWithinSomePeriodAsync(CancellationToken token, int attempts,
                                                          int secondsBeforeRetry) = 0;
};

}  // namespace game
