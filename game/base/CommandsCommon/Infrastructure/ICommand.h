#pragma once

#include "engine/core/Task.h"

namespace game {

// One piece of work that can be waited for, such as a step of the start-up. It throws InitializationAbortedException to
// stop the sequence that it is part of.
class ICommand {
 public:
  virtual ~ICommand() = default;
  virtual Task<> ExecuteAsync(CancellationToken token) = 0;
};

}  // namespace game
