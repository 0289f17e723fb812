#pragma once

#include "engine/core/Waits.h"

namespace game {

// Ends with the task, or without it after so many seconds: an animation that stands still must not hold the player.
inline Task<> AtMost(double seconds, Task<> task, CancellationToken token = {}) {
  std::vector<Task<>> ends;
  ends.push_back(std::move(task));
  ends.push_back(engine::Delay(seconds, std::move(token)));
  co_await engine::WhenAny(std::move(ends));
}

}  // namespace game
