#pragma once

#include "engine/core/Time.h"
#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"

namespace game {

// Tells once a second how many seconds are left, and ends when none is. A listener that fails doesn't stop it. What
// it counts for cancels it before it goes.
inline Task<> CountDown(ReactiveProperty<int64_t>& timeLeft, std::function<int64_t()> secondsLeft,
                        CancellationToken token) {
  for (double next = engine::Time::Now() + 1;; ++next) {
    const int64_t left = std::max<int64_t>(0, secondsLeft());
    try {
      timeLeft.SetValue(left);
    } catch (const std::exception& exception) {
      Log::Exception(exception);
    }
    if (left == 0) co_return;
    engine::ThrowIfCancelled(token);  // a listener may have ended it
    // Each wait makes up for the lateness of the one before; after a pause the count begins anew.
    const double now = engine::Time::Now();
    if (next <= now) next = now + 1;
    co_await engine::Delay(next - now, token);
  }
}

}  // namespace game
