#pragma once

#include "engine/core/Task.h"
#include "engine/data/Log.h"

namespace game {

// Runs what must not disturb its caller.
class TaskHelpers {
 public:
  // Calls the function, if there is one; what it throws goes to the log.
  template <class... Params, class... Args>
  static void SafeInvoke(const std::function<void(Params...)>& action, Args&&... args) {
    if (!action) return;
    try {
      action(std::forward<Args>(args)...);
    } catch (const std::exception& exception) {
      Log::Exception(exception);
    }
  }
};

}  // namespace game
