#include <condition_variable>
#include <mutex>

#include "engine/core/Loop.h"
#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/GameCommon/Feature/MultithreadedTaskQueueProcessor.h"

namespace game {
namespace {

struct Records {};
struct Pictures {};

class TaskQueue : public testing::Test {
 protected:
  ~TaskQueue() override {
    dynamic_cast<engine::IDisposable&>(*processor).Dispose();
    Loop::Shutdown();
  }

  // Work that writes its letter down, on a worker thread.
  IMultithreadedTaskQueueProcessor::Work Letter(char letter) {
    return [this, letter](CancellationToken) {
      EXPECT_FALSE(Loop::IsMainThread());
      const std::lock_guard lock(mutex);
      log += letter;
      if (letter == '!') throw std::runtime_error("full");
      if (letter == '?') throw engine::OperationCanceledException();
      return CompletedTask();
    };
  }
  // Ends when as many others of the kind "meeting" run at the same time.
  IMultithreadedTaskQueueProcessor::Work Meet(int others) {
    return [this, others](CancellationToken) {
      std::unique_lock lock(mutex);
      ++present;
      arrival.notify_all();
      EXPECT_TRUE(arrival.wait_for(lock, std::chrono::seconds(20), [&] { return present > others; }));
      return CompletedTask();
    };
  }
  void RunFrames() { Loop::RunFor(0.2); }

  std::mutex mutex;
  std::condition_variable arrival;
  int present = 0;
  std::string log;
  engine::LogCapture lines;
  std::shared_ptr<IMultithreadedTaskQueueProcessor> processor = std::make_shared<MultithreadedTaskQueueProcessor>();
};

TEST_F(TaskQueue, OneKindKeepsItsOrderAndGoesOnAfterFailures) {
  for (const char letter : std::string("ab!c")) processor->EnqueueTask<Records>(Letter(letter));
  RunFrames();
  EXPECT_EQ(log, "ab!c");
  EXPECT_TRUE(lines.Has("error: Error executing task for type Records: full"));
}

TEST_F(TaskQueue, DifferentKindsRunSideBySide) {
  processor->EnqueueTask<Records>(Meet(1));
  processor->EnqueueTask<Pictures>(Meet(1));
  RunFrames();
  EXPECT_EQ(present, 2);
}

TEST_F(TaskQueue, ACancellationStopsItsKindUntilTheNextTask) {
  for (const char letter : std::string("a?b")) processor->EnqueueTask<Records>(Letter(letter));
  RunFrames();
  EXPECT_EQ(log, "a?");
  processor->EnqueueTask<Records>(Letter('c'));
  RunFrames();
  EXPECT_EQ(log, "a?bc");
}

TEST_F(TaskQueue, HoldingWaitsForWhatRunsAndKeepsTheRest) {
  processor->EnqueueTask<Records>(Letter('a'));
  processor->EnqueueTask<Records>(Letter('b'));
  const Task<> held = processor->SetProcessingStateAsync(true);
  EXPECT_FALSE(held.IsFinished());
  processor->EnqueueTask<Pictures>(Letter('p'));
  RunFrames();
  EXPECT_TRUE(held.IsFinished());
  EXPECT_EQ(log, "ab");
  EXPECT_TRUE(processor->SetProcessingStateAsync(false).IsFinished());
  RunFrames();
  EXPECT_EQ(log, "abp");
}

}  // namespace
}  // namespace game
