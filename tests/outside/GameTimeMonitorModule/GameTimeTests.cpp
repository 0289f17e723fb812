/*
 * Checks play time totals, the new day signal, named time records and the countdown timer under a
 * clock that the test controls. The fixture sets the local time to noon on a fixed day before it
 * initializes the time provider. Running the loop moves time on by frames, while setting the clock
 * makes a jump without frames, as sleep or a correction would.
 */
#include <gmock/gmock.h>

#include "engine/scene/SceneTree.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/INewDayObserver.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeManagementService.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/ITimeRecords.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/TimerService.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/UserTimeData.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using namespace std::chrono_literals;

// The device's clock moves with the frames alone.
class GameTime : public GameModules {
 protected:
  GameTime() {
    SetLocalTime(12h);
    project.Resolve<ITimeProviderSwitcher>().Initialize(true);
  }
  // The clock is static state, so the value set here must not reach the next test.
  ~GameTime() override { engine::Clock::Set(std::nullopt); }

  void SetLocalTime(TimeSpan sinceMidnight) {
    // The day is local and is converted to UTC, so midnight falls right in whatever time zone the
    // tests run. Values over 24 hours reach later days: 24h + 31h is 07:00 on 16 March.
    constexpr engine::LocalTime kDay{std::chrono::local_days{2026y / 3 / 14}};
    engine::Clock::Set(engine::Clock::ToUtc(kDay + sinceMidnight));
  }
  int64_t Played(TimeControllerType type = TimeControllerType::Session) {
    return project.Resolve<ITimeManagementService>().GetTotalTimeInSecondsByType(type);
  }
};

TEST_F(GameTime, CountsWhileThePlayerLooksAndKeepsTheTotals) {
  ITimeManagementService& time = project.Resolve<ITimeManagementService>();
  project.Resolve<IUserProfile>().Set(UserTimeData{{{5, "Unknown"}, {100, "Session"}}, 7});
  time.ActivateController(TimeControllerType::Session);
  // The extra tenth makes sure that ten whole seconds have passed: 100 saved + 10 = 110.
  Loop::RunFor(10.1);
  time.ActivateController(TimeControllerType::Session);  // goes on
  EXPECT_EQ(Played(), 110);
  engine::SceneTree::SetFocus(false);
  // Ten minutes pass without focus and must not be counted.
  engine::Clock::Set(engine::Clock::UtcNow() + 10min);
  EXPECT_EQ(Played(), 110);
  engine::SceneTree::SetFocus(true);
  Loop::RunFor(5.1);
  EXPECT_EQ(Played(), 115);

  time.ResetTotalTimeInSecondsByType(TimeControllerType::Session);
  EXPECT_EQ(Played(), 5) << "the interval that runs is not touched";
  time.ActivateController(TimeControllerType::ActiveLevelGameplay);
  Loop::RunFor(2.1);
  // The second call finds the controller already stopped and must not add the interval again.
  time.DeactivateController(TimeControllerType::ActiveLevelGameplay);
  time.DeactivateController(TimeControllerType::ActiveLevelGameplay);
  EXPECT_EQ(Played(TimeControllerType::ActiveLevelGameplay), 2);

  // Disposing the project writes the totals to the profile. Session ran on during the level, so it
  // has 5.1 + 2.1 = 7.2 seconds, stored as 7. The entry of unknown type is kept as it was.
  project.Dispose();
  const auto& data = project.Resolve<IUserProfile>().Get<UserTimeData>();
  ASSERT_EQ(data.timeEntries.size(), 3u);
  EXPECT_EQ(data.timeEntries[0].duration, 5);
  EXPECT_EQ(data.timeEntries[1].duration, 7);
  EXPECT_EQ(data.timeEntries[2].type, "ActiveLevelGameplay");
  EXPECT_EQ(data.lastActiveDateUnix, 7);
}

TEST_F(GameTime, MidnightComesOnceWhateverTheClockDoes) {
  int days = 0;
  const auto subscription = project.Resolve<INewDayObserver>().NewDayStarted.Subscribe([&] { ++days; });
  Loop::RunFor(3);
  EXPECT_EQ(days, 0);
  SetLocalTime(23h + 59min + 58s);
  Loop::RunFor(4);
  EXPECT_EQ(days, 1);
  // The same midnight is passed a second time within seconds and must not be told again.
  SetLocalTime(23h + 59min + 50s);  // the server corrects the clock
  Loop::RunFor(15);
  EXPECT_EQ(days, 1);
  SetLocalTime(24h + 31h);  // a night asleep
  Loop::RunFor(2);
  EXPECT_EQ(days, 2);
  SetLocalTime(12h);  // the clock was wrong by days
  Loop::RunFor(2);
  // The clock went back from 16 March to noon on the 14th. Reaching the 15th again now adds one
  // day, unlike after the small correction above.
  SetLocalTime(24h);
  Loop::RunFor(2);
  EXPECT_EQ(days, 3);
}

TEST_F(GameTime, NamedTimesAreReplacedAndRemoved) {
  ITimeRecords& records = project.Resolve<ITimeRecords>();
  EXPECT_EQ(records.GetRecord("gift"), std::nullopt);
  records.AddRecord("gift", DateTime(100s));
  records.AddRecord("gift", DateTime(200s + 5ms));
  // The second record replaces the first and is read back in whole seconds, without the 5 ms.
  EXPECT_EQ(records.GetRecord("gift"), DateTime(200s));
  records.RemoveRecord("gift");
  records.RemoveRecord("gift");
  EXPECT_EQ(records.GetRecord("gift"), std::nullopt);
}

TEST_F(GameTime, ACountdownTellsEveryStepAndEndsItsToken) {
  const auto timer = std::make_shared<TimerService>();
  std::vector<float> left;
  const auto subscription = timer->OnRemainingTimeUpdated.Subscribe([&](float seconds) { left.push_back(seconds); });
  const Task<> running = timer->StartTimerAsync(3);
  const CancellationToken token = timer->Token();
  EXPECT_TRUE(Loop::RunUntil([&] { return running.IsFinished(); }));
  // Three seconds in tenths would be 30 steps, but rounding leaves a tiny rest after the
  // thirtieth. One more step brings it to exactly 0.
  EXPECT_EQ(left.size(), 31u) << "tenths of a second don't add up exactly";
  EXPECT_FLOAT_EQ(left.front(), 2.9f);
  EXPECT_EQ(left.back(), 0);
  EXPECT_TRUE(token.stop_requested());
  EXPECT_FALSE(timer->IsRunning());
}

TEST_F(GameTime, ACountdownPausesToTheSecondAndGoesOn) {
  const auto timer = std::make_shared<TimerService>();
  const Task<> first = timer->StartTimerAsync(30);
  const CancellationToken token = timer->Token();
  Loop::RunFor(10.6);
  timer->PauseTimer();
  // 30 - 10.6 = 19.4, which is kept as 19.
  EXPECT_EQ(timer->RemainingTime(), 19);
  EXPECT_TRUE(token.stop_requested());
  const Task<> second = timer->ResumeTimerAsync();  // in the same frame
  // While a countdown runs, another resume ends at once and starts no second one.
  EXPECT_TRUE(timer->ResumeTimerAsync().IsFinished());
  Loop::RunFor(1.05);
  // The paused run has to end by itself and must not go on beside the resumed one.
  EXPECT_TRUE(first.IsFinished());
  EXPECT_TRUE(timer->IsRunning());
  EXPECT_LT(timer->RemainingTime(), 19);

  engine::Clock::Set(engine::Clock::UtcNow() + 1h);  // slept
  // No frame has run since the jump, so the rest must come from the clock. It stops at 0, and then
  // there is nothing to resume.
  timer->PauseTimer();
  EXPECT_EQ(timer->RemainingTime(), 0);
  EXPECT_TRUE(timer->ResumeTimerAsync().IsFinished());
}

}  // namespace
}  // namespace game
