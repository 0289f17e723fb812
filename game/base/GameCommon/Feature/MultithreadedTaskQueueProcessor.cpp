#include "game/base/GameCommon/Feature/MultithreadedTaskQueueProcessor.h"

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/TypeName.h"

namespace game {

void MultithreadedTaskQueueProcessor::EnqueueTask(std::type_index kind, Work work) {
  if (_mainCancellationTokenSource.stop_requested()) return;
  auto& queue = _queues[kind];
  if (!queue) queue = std::make_shared<Queue>();
  queue->waiting.push_back(std::move(work));
  if (!_blocked) Run(kind, queue).Forget();
}

Task<> MultithreadedTaskQueueProcessor::Run(std::type_index kind, std::shared_ptr<Queue> queue) {
  if (queue->isRunning) co_return;
  queue->isRunning = true;
  const CancellationToken token = _mainCancellationTokenSource.get_token();
  bool wasCancelled = false;
  while (!wasCancelled && !token.stop_requested() && !queue->waiting.empty()) {
    const Work work = std::move(queue->waiting.front());
    queue->waiting.pop_front();
    co_await engine::ToWorker();
    try {
      engine::ThrowIfCancelled(token);
      co_await work(token);
    } catch (const engine::OperationCanceledException&) {
      wasCancelled = true;
    } catch (const std::exception& exception) {
      Log::Error("Error executing task for type {}: {}", ShortTypeName(kind), exception.what());
    }
    co_await engine::ToMain();
  }
  queue->isRunning = false;
}

Task<> MultithreadedTaskQueueProcessor::SetProcessingStateAsync(bool shouldBlock, CancellationToken token) {
  _blocked = shouldBlock;
  if (shouldBlock) {
    Task<> idle = engine::Until(
        [this] {
          return std::none_of(_queues.begin(), _queues.end(),
                              [](const auto& entry) { return entry.second->isRunning; });
        },
        token);
    co_await idle;
  } else {
    for (const auto& [kind, queue] : std::map(_queues)) Run(kind, queue).Forget();
  }
}

void MultithreadedTaskQueueProcessor::Dispose() {
  _mainCancellationTokenSource.request_stop();
  for (const auto& [kind, queue] : std::exchange(_queues, {})) queue->waiting.clear();
}

}  // namespace game
