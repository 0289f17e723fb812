#include "engine/core/Waits.h"
#include "game/base/Core/Infrastructure/CountDown.h"
#include "game/base/Helpers/Infrastructure/Attempt.h"
#include "game/base/Helpers/Infrastructure/Turn.h"

namespace game {
namespace {

Task<> Fail() {
  co_await engine::NextFrame();
  throw std::runtime_error("no such star");
}

TEST(Waiting, ACountDownKeepsTimeWhateverItsListenersDo) {
  engine::LogCapture log;
  ReactiveProperty<int64_t> timeLeft;
  std::vector<int64_t> told;
  const auto listener = timeLeft.AddListener([&](int64_t left) {
    told.push_back(left);
    if (left == 100) throw std::runtime_error("no such text");
  });
  told.clear();
  const double end = engine::Time::Now() + 120;
  const Task<> counting = CountDown(timeLeft, [end] { return std::llround(end - engine::Time::Now()); }, {});
  Loop::RunFor(119.5);
  EXPECT_FALSE(counting.IsFinished());
  Loop::RunFor(0.6);
  EXPECT_TRUE(counting.IsFinished());
  EXPECT_EQ(told.size(), 121u) << "every second is told once";
  EXPECT_EQ(told.back(), 0);
  EXPECT_TRUE(log.Has("no such text"));
}

TEST(Waiting, AnAttemptEndsWithItsTaskUnlessItsOwnWayIsCancelled) {
  engine::LogCapture log;
  const auto resultOf = [](Task<bool> attempt) -> std::string {
    std::string result = "unfinished";
    const auto watch = [](Task<bool> watched, std::string* to) -> Task<> {
      try {
        const bool isDone = co_await watched;
        *to = isDone ? "done" : "failed";
      } catch (const engine::OperationCanceledException&) {
        *to = "cancelled";
      }
    };
    const Task<> watching = watch(std::move(attempt), &result);
    Loop::RunFor(0.1);
    return result;
  };
  CancellationTokenSource part, way;
  part.request_stop();
  EXPECT_EQ(resultOf(Attempt(engine::NextFrame())), "done");
  EXPECT_EQ(resultOf(Attempt(Fail(), way.get_token())), "failed");
  EXPECT_TRUE(log.Has("no such star"));
  EXPECT_EQ(resultOf(Attempt(engine::NextFrame(part.get_token()), way.get_token())), "failed");
  way.request_stop();
  EXPECT_EQ(resultOf(Attempt(engine::NextFrame(way.get_token()), way.get_token())), "cancelled");
}

}  // namespace
}  // namespace game
