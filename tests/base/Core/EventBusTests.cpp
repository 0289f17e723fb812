#include "engine/core/Loop.h"
#include "game/base/Core/Feature/SignalEventBus.h"
#include "game/base/Core/Infrastructure/IEventBus.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/base/Core/Infrastructure/Signals.h"
#include "game/base/GameCommon/Infrastructure/ReactivePropertyExtensions.h"

namespace game {
namespace {

struct Question : EventBusRequest<int> {};

TEST(EventBus, AnswersEveryoneWhoAskedWithTheSameRequestOnce) {
  engine::SignalBus signals;
  signals.Declare<Question>();
  SignalEventBus bus(signals);
  const auto subscription = bus.Subscribe<Question>([asked = 0](const Question& question) mutable {
    if (++asked == 2) question.Callback.Raise(42);
  });
  Question question;
  const Task<int> first = bus.FireAsync(question);
  EXPECT_FALSE(first.IsFinished());
  const Task<int> second = bus.FireAsync(question);
  EXPECT_TRUE(first.IsFinished());
  EXPECT_TRUE(second.IsFinished());
  EXPECT_FALSE(question.Callback.HasSubscribers());
  Loop::Shutdown();
}

TEST(ReactiveProperty, TellsItsListenersOnlyOfChanges) {
  ReactiveProperty<std::string> property("a");
  std::string log;
  const auto loud = property.AddListener([&](const std::string& value) { log += "1" + value; });
  const auto quiet = property.AddListener([&](const std::string& value) { log += "2" + value; }, false);
  property.SetValue(std::string("a"));
  property.SetValue("b");
  EXPECT_EQ(log, "1a1b2b");
  property.Dispose();
  property.SetValue("c");
  property.Dispose();
  EXPECT_EQ(property.Value(), "a");
  EXPECT_EQ(log, "1a1b2b");
}

TEST(ReactiveProperty, SettingNothingAlwaysNotifies) {
  ReactiveProperty<std::optional<int>> property;
  int calls = 0;
  const auto listener = property.AddListener([&](const std::optional<int>&) { ++calls; }, false);
  property.SetValue(std::nullopt);
  EXPECT_EQ(calls, 1);
}

TEST(ReactiveProperty, WaitsSeeOnlyWhatLastsUntilTheNextFrame) {
  ReactiveProperty<int> state(1);
  const Task<> forTwo = WaitForValue(state, 2), whileOne = WaitWhileValue(state, 1);
  state.SetValue(2);
  state.SetValue(1);
  Loop::Step();
  EXPECT_FALSE(forTwo.IsFinished());
  EXPECT_FALSE(whileOne.IsFinished());
  state.SetValue(2);
  Loop::Step();
  EXPECT_TRUE(forTwo.IsFinished());
  EXPECT_TRUE(whileOne.IsFinished());
  Loop::Shutdown();
}

}  // namespace
}  // namespace game
