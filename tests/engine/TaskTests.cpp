/*
 * Checks coroutine tasks, their waits, cancellation, semaphores and events with a loop that is
 * stepped by hand. Coroutines run up to their first unfinished wait when called, and a step or a
 * completed source carries them on. Store copies a task's result into a local variable of the
 * test, which has to outlive the task. Walker logs its own destruction, so the lifetime of the
 * object behind a coroutine can be read from the log. The fixture shuts the loop down after each
 * test, also where the test has already done so.
 */
#include <gtest/gtest.h>

#include "engine/core/Loop.h"
#include "engine/data/Log.h"

namespace engine {
namespace {

class Tasks : public testing::Test {
 protected:
  ~Tasks() override { Loop::Shutdown(); }
};

struct Walker final : Object {
  explicit Walker(std::string& log) : log(log) {}
  ~Walker() override { log += "gone "; }
  Task<> Walk(int steps) {
    for (int i = 0; i < steps; ++i) {
      co_await NextFrame();
      log += std::to_string(i) + " ";
    }
  }
  // Swallows each cancellation and waits again, so it never returns by itself. Only the
  // destruction of the coroutine can end it.
  Task<> Restless() {
    for (;;) {
      try {
        co_await Delay(1);
      } catch (const OperationCanceledException&) {
        log += "again ";
      }
    }
  }
  std::string& log;
};

template <class T>
Task<> Store(Task<T> task, T& to) {
  to = co_await task;
}

TEST_F(Tasks, ACoroutineKeepsItsObjectAliveUntilItEnds) {
  std::string log;
  // The temporary shared_ptr is gone after this statement, so from here on the coroutine alone
  // keeps the Walker alive.
  std::make_shared<Walker>(log)->Walk(2).Forget();
  EXPECT_EQ(log, "");
  Loop::Step();
  EXPECT_EQ(log, "0 ");
  Loop::Step();
  EXPECT_EQ(log, "0 1 gone ");
}

TEST_F(Tasks, ShutdownEndsEveryWaitAndDestroysWhatWaitsAgain) {
  std::string log;
  std::make_shared<Walker>(log)->Walk(5).Forget();
  const Task<> held = std::make_shared<Walker>(log)->Restless();
  const Task<> resultless = CompletionSource<>().Wait();
  Loop::Shutdown();
  // Cancelling ends Walk and releases its Walker, hence the first "gone". Restless logs "again"
  // and waits once more, so its coroutine is destroyed, which releases the second Walker.
  EXPECT_EQ(log, "gone again gone ");
  EXPECT_TRUE(held.IsFinished());
  EXPECT_TRUE(resultless.IsFinished());
}

struct Keeper final : Object {
  Task<> Watch() { co_await task; }
  Task<> task = CompletedTask();
};

TEST_F(Tasks, ATaskThatIsHeldElsewhereOutlivesTheOneThatAwaitsIt) {
  std::string log;
  const auto keeper = std::make_shared<Keeper>();
  keeper->task = std::make_shared<Walker>(log)->Restless();
  keeper->Watch().Forget();
  Loop::Shutdown();
  EXPECT_EQ(log, "again gone ");
  EXPECT_TRUE(keeper->task.IsFinished());
}

Task<int> Fail() {
  co_await NextFrame();
  throw std::runtime_error("broken");
}

Task<> FailAway() {
  co_await ToWorker();
  throw std::runtime_error("broken far away");
}

Task<std::string> Complain(Task<int> task) {
  try {
    co_await task;
  } catch (const std::exception& exception) {
    co_return exception.what();
  }
  co_return "no failure";
}

TEST_F(Tasks, AFailureReachesWhoeverAwaitsOrElseTheObserver) {
  int unobserved = 0;
  const Subscription subscription =
      OnUnobserved().Subscribe([&](std::exception_ptr) { unobserved += Loop::IsMainThread() ? 1 : 100; });
  std::string complaint;
  Store(Complain(Fail()), complaint).Forget();
  Fail().Forget();
  FailAway().Forget();
  Loop::Step();
  // Complain caught the first failure, so it does not count as unobserved. The two forgotten ones
  // do, including the one thrown on a worker.
  EXPECT_EQ(complaint, "broken");
  EXPECT_EQ(unobserved, 2);
}

Task<> AddResult(CompletionSource<int> source, int& to) {
  const int value = co_await source.Wait();
  to += value;
}

TEST_F(Tasks, CompletingAResultResumesInsideTheCallAndOnlyOnce) {
  CompletionSource<int> source;
  int sum = 0;
  AddResult(source, sum).Forget();
  // The source is passed by value, yet its copies share one result: both waits add 21 inside
  // SetResult.
  AddResult(source, sum).Forget();
  EXPECT_TRUE(source.SetResult(21));
  EXPECT_EQ(sum, 42);
  EXPECT_FALSE(source.SetResult(1));
  // A wait that begins after completion gets the stored 21 at once, not the refused 1: 42 + 21 =
  // 63.
  AddResult(source, sum).Forget();
  EXPECT_EQ(sum, 63);
}

TEST_F(Tasks, CancellingEndsResultWaitsAtOnceAndFrameWaitsAtTheirNextTest) {
  CancellationTokenSource source;
  const Task<bool> result = Quiet(CompletionSource<>().Wait(source.get_token()));
  const Task<bool> delay = Quiet(Delay(10, source.get_token()));
  source.request_stop();
  EXPECT_TRUE(result.IsFinished());
  EXPECT_FALSE(delay.IsFinished());
  Loop::Step();
  EXPECT_TRUE(delay.IsFinished());
}

Task<> WaitLinked(CancellationToken token) {
  // The linked source lives in the coroutine's own frame, so ending the wait destroys it and the
  // callback below while its stop request is still being delivered.
  const LinkedTokenSource linked = LinkTokens(std::move(token), {});
  const std::stop_callback last(linked.Token(), [] {});
  co_await CompletionSource<>().Wait(linked.Token());
}

TEST_F(Tasks, ALinkedSourceMayEndWithTheWaitThatItCancels) {
  CancellationTokenSource source;
  const Task<bool> wait = Quiet(WaitLinked(source.get_token()));
  source.request_stop();
  EXPECT_TRUE(wait.IsFinished());
}

TEST_F(Tasks, DelaysFollowTheirClock) {
  Time::SetScale(0.5f);
  const Task<> game = Delay(1), real = Delay(1, {}, TimeKind::Real), none = Delay(0);
  EXPECT_FALSE(none.IsFinished());
  Loop::Step();
  EXPECT_TRUE(none.IsFinished());
  // The step above already took one sixtieth, so the real clock now stands at one second and the
  // game clock, at half speed, at 0.5.
  Loop::RunFor(1 - 1.0 / 60);
  EXPECT_TRUE(real.IsFinished());
  EXPECT_FALSE(game.IsFinished());
  Loop::RunFor(1);
  EXPECT_TRUE(game.IsFinished());
}

TEST_F(Tasks, OfSeveralFinishedTasksTheFirstListedWins) {
  std::variant<std::monostate, int, std::string> winner;
  Store(WhenAny(Delay(1), CompletedTask(5), CompletedTask(std::string("late"))), winner).Forget();
  // The variant starts at index 0, so index 1 also shows that a result was stored.
  EXPECT_EQ(winner.index(), 1u);
}

TEST_F(Tasks, AllEndWithTheFirstFailureWhileTheOthersRunOn) {
  std::string log;
  const Task<> all =
      WhenAll(std::make_shared<Walker>(log)->Walk(2), Until([]() -> bool { throw std::runtime_error("no"); }));
  Loop::Step();
  EXPECT_TRUE(all.IsFinished());
  Loop::Step();
  EXPECT_EQ(log, "0 1 gone ");
}

Task<int> CountAway(int n) {
  co_await ToWorker();
  const bool away = !Loop::IsMainThread();
  co_await ToMain();
  // The thread is noted before the way back, and one wrong thread yields -1000, which matches no
  // index.
  co_return away&& Loop::IsMainThread() ? n : -1000;
}

TEST_F(Tasks, WorkersHandTheirResultsBackToTheMainThread) {
  std::vector<Task<int>> tasks;
  for (int i = 0; i < 100; ++i) tasks.push_back(CountAway(i));
  std::vector<int> values;
  Store(WhenAll(std::move(tasks)), values).Forget();
  Loop::Step();
  ASSERT_EQ(values.size(), 100u);
  for (int i = 0; i < 100; ++i) EXPECT_EQ(values[i], i);
}

TEST_F(Tasks, ASemaphoreServesInOrderAtUpdate) {
  Semaphore semaphore(1);
  const Task<> first = semaphore.Take(), second = semaphore.Take(), third = semaphore.Take();
  EXPECT_TRUE(first.IsFinished());
  semaphore.Release();
  // The released place is meant for those who wait in line, so TryTake may not snatch it before
  // the step hands it to the second.
  EXPECT_FALSE(semaphore.TryTake());
  Loop::Step();
  EXPECT_TRUE(second.IsFinished());
  EXPECT_FALSE(third.IsFinished());
  EXPECT_EQ(semaphore.Count(), 0);
}

TEST_F(Tasks, HandlersRemovedDuringARoundAreNotCalledAndNewOnesWait) {
  Event<int> event;
  std::string log;
  Subscription second, late;
  const Subscription first = event.Subscribe([&](int) {
    log += "1";
    second.Unsubscribe();
    if (!late) late = event.Subscribe([&](int) { log += "3"; });
  });
  second = event.Subscribe([&](int) { log += "2"; });
  event.Raise(0);
  event.Raise(0);
  // The first round logs only "1": the second handler is already removed and the new one has to
  // wait. The next round logs "1" and "3".
  EXPECT_EQ(log, "113");
}

TEST_F(Tasks, AFailingHandlerIsReportedAndStopsNobody) {
  const LogCapture lines;
  Event<int> event;
  int told = 0;
  const Subscription broken = event.Subscribe([](int) { throw std::runtime_error("broken"); });
  const Subscription sound = event.Subscribe([&](int) { ++told; });
  event.Raise(0);
  EXPECT_EQ(told, 1);
  EXPECT_EQ(lines.Lines(), std::vector<std::string>{"exception: broken"});
  EXPECT_THROW(event.RaiseOrThrow(0), std::runtime_error);
  // RaiseOrThrow stops at the first failure, so the second handler is not reached and the count
  // stays at 1.
  EXPECT_EQ(told, 1);
}

}  // namespace
}  // namespace engine
