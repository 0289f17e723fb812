#pragma once

#include <typeindex>

#include "engine/core/Task.h"

namespace game {

// Does slow work on worker threads: work of one kind in its order, different kinds side by side. Each request to the
// container makes a new one. All calls come from the main thread.
class IMultithreadedTaskQueueProcessor {
 public:
  using Work = std::function<Task<>(CancellationToken)>;

  virtual ~IMultithreadedTaskQueueProcessor() = default;

  // `Kind` is any class that names the kind of work.
  template <class Kind>
  void EnqueueTask(Work work) {
    EnqueueTask(typeid(Kind), std::move(work));
  }
  virtual void EnqueueTask(std::type_index kind, Work work) = 0;

  // Holding ends when no kind is at work any more; what comes meanwhile waits until the hold is released.
  virtual Task<> SetProcessingStateAsync(bool shouldBlock, CancellationToken token = {}) = 0;
};

}  // namespace game
