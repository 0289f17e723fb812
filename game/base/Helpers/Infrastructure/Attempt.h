#pragma once

#include "engine/core/Task.h"
#include "engine/data/Log.h"

namespace game {

// Ends with the task, whatever became of it: a failure goes to the log. Whoever waits goes on, unless its own token is
// cancelled, and hears whether the task was done.
template <class T>
Task<bool> Attempt(Task<T> task, CancellationToken token = {}) {
  bool isDone = false;
  try {
    co_await task;
    isDone = true;
  } catch (const engine::OperationCanceledException&) {  // either the whole way, which ends below, or only this part
  } catch (const std::exception& exception) {
    Log::Exception(exception);
  }
  engine::ThrowIfCancelled(token);
  co_return isDone;
}

}  // namespace game
