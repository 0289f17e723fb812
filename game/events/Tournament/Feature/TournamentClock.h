#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"

namespace game {

// The time that tournaments run by: the backend's, and until that is known the device's, in no time zone.
class TournamentClock {
 public:
  // By how much it may differ from the backend's.
  static constexpr std::chrono::seconds kTolerance{5};

  explicit TournamentClock(ITimeProviderSwitcher& clock) : _clock(clock) {}

  DateTime UtcNow() {
    const DateTime now = _clock.UtcNow();  // also asks the backend, where it was never asked
    return _clock.KnowsServerTime() ? now : engine::Clock::UtcNow();
  }
  Task<bool> Sync(CancellationToken token) { return _clock.Sync(std::move(token)); }

 private:
  ITimeProviderSwitcher& _clock;
};

}  // namespace game
