#pragma once

#include <deque>
#include <map>

#include "engine/core/Container.h"
#include "game/base/GameCommon/Infrastructure/IMultithreadedTaskQueueProcessor.h"

namespace game {

class MultithreadedTaskQueueProcessor final : public Object,
                                              public IMultithreadedTaskQueueProcessor,
                                              public engine::IDisposable {
 public:
  void EnqueueTask(std::type_index kind, Work work) override;
  Task<> SetProcessingStateAsync(bool shouldBlock, CancellationToken token) override;
  // Cancels what runs and drops what waits; nothing can be added any more.
  void Dispose() override;

 private:
  struct Queue {
    std::deque<Work> waiting;
    bool isRunning = false;
  };

  // Takes the work of one kind bit by bit until none is left or one was cancelled. The queues are touched on the main
  // thread alone, so nothing is locked.
  Task<> Run(std::type_index kind, std::shared_ptr<Queue> queue);

  std::map<std::type_index, std::shared_ptr<Queue>> _queues;
  CancellationTokenSource _mainCancellationTokenSource;
  bool _blocked = false;
};

}  // namespace game
