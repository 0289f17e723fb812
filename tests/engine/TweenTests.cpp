/*
 * Checks tweens, sequences and the waits on them by moving the engine loop by hand and reading
 * back plain fields. A test gives a tween a Property, whose closures read and write a field, then
 * steps the loop by a chosen number of seconds and compares the field with figures worked out from
 * the easing. Callbacks add lines to a log, so their order and number can be compared too. Loop
 * and time scale are global, so the fixture puts both back.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "engine/animation/Tween.h"
#include "engine/core/Loop.h"
#include "engine/data/Random.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::FloatNear;

// A thing with a value and a place, which can go away.
struct Thing {
  float value = 0;
  int count = 0;
  Vector2 place;
  // Properties watch this through a weak pointer, so resetting it makes them report the thing as
  // gone while its fields can still be read.
  std::shared_ptr<int> life = std::make_shared<int>();

  template <class T>
  Property<T> Of(T Thing::*field) {
    return {[life = std::weak_ptr(life)] { return !life.expired(); }, [this, field] { return this->*field; },
            [this, field](T value) { this->*field = value; }};
  }
  Property<float> Value() { return Of(&Thing::value); }
  Property<Vector2> Place() { return Of(&Thing::place); }
};

class TweenTests : public testing::Test {
 protected:
  ~TweenTests() override {
    // This body runs before thing and log are destroyed, so the loop is shut down while what
    // leftover tweens point at still exists.
    Time::SetScale(1);
    Loop::Shutdown();
  }
  Thing thing;
  std::vector<std::string> log;
  std::function<void()> Log(std::string line) {
    return [this, line] { log.push_back(line); };
  }
};

TEST(EaseTests, EveryCurveLeadsFromStartToEndItsOwnWay) {
  const struct {
    Ease ease;
    float quarter, half;
  } cases[] = {{Ease::QuadOut, 0.4375f, 0.75f},  {Ease::Linear, 0.25f, 0.5f},      {Ease::QuadIn, 0.0625f, 0.25f},
               {Ease::QuadInOut, 0.125f, 0.5f},  {Ease::SineInOut, 0.1464f, 0.5f}, {Ease::CircIn, 0.0318f, 0.134f},
               {Ease::BackOut, 0.8174f, 1.0877f}};
  // QuadOut at a quarter is 1 - 0.75 * 0.75 = 0.4375. BackOut passes 1 on its way, so a value
  // beyond the end is right there.
  for (const auto& [ease, quarter, half] : cases) {
    EXPECT_THAT((std::vector{Eased(ease, 0), Eased(ease, 0.25f), Eased(ease, 0.5f), Eased(ease, 1)}),
                ElementsAre(FloatNear(0, 1e-4), FloatNear(quarter, 1e-3), FloatNear(half, 1e-3), FloatNear(1, 1e-4)))
        << static_cast<int>(ease);
  }
}

TEST_F(TweenTests, GoesFromWhatItFindsToTheEndInGameTime) {
  Tween::To(thing.Value(), 10, 1).SetEase(Ease::Linear).SetDelay(0.5f).OnComplete(Log("there")).OnKill(Log("over"));
  thing.value = 6;
  Loop::Step(0.25);
  EXPECT_FLOAT_EQ(thing.value, 6);
  thing.value = 2;  // what is there when the delay is over counts
  // The first quarter of a second ends the delay, the second moves the value: 2 + (10 - 2) * 0.25
  // = 4. Time left over from the delay isn't lost.
  Loop::Step(0.5);
  EXPECT_FLOAT_EQ(thing.value, 4);
  Time::SetScale(0);
  Loop::Step(5);
  EXPECT_FLOAT_EQ(thing.value, 4);
  Time::SetScale(1);
  Loop::Step(0.75);
  EXPECT_FLOAT_EQ(thing.value, 10);
  EXPECT_THAT(log, ElementsAre("there", "over"));
}

TEST_F(TweenTests, CountsInWholeNumbers) {
  std::vector<int> shown;
  Property<int> counter = thing.Of(&Thing::count);
  // Records each write and leaves the field alone. The steps pass 10.6, 11.2, 11.8, 12.4 and 13,
  // rounded to the nearest whole number; the sixth writes nothing, as the tween is over.
  counter.set = [&shown](int value) { shown.push_back(value); };
  Tween::FromTo(counter, 10, 13, 0.5f).SetEase(Ease::Linear);
  for (int i = 0; i < 6; ++i) Loop::Step(0.1);
  EXPECT_THAT(shown, ElementsAre(11, 11, 12, 12, 13));
}

TEST_F(TweenTests, LoopsAgainOrBackAndForth) {
  const struct {
    LoopKind kind;
    std::vector<float> values;
  } cases[] = {{LoopKind::Restart, {0.5f, 0, 0.5f, 1, 1}}, {LoopKind::Yoyo, {0.5f, 1, 0.5f, 0, 0}}};
  for (const auto& [kind, values] : cases) {
    // Each round lasts two steps. At the end of the first, Restart already shows the start of the
    // next, 0, while Yoyo shows its turning point, 1.
    Tween::FromTo(thing.Value(), 0, 1, 0.5f).SetEase(Ease::Linear).Loops(2, kind);
    std::vector<float> seen;
    for (int i = 0; i < 5; ++i) {
      Loop::Step(0.25);
      seen.push_back(thing.value);
    }
    EXPECT_EQ(seen, values);
  }
}

TEST_F(TweenTests, JumpsInAnArc) {
  // Halfway, the straight line is at (50, 20) and the full height of 20 comes on top, which gives
  // 40.
  Tween::Jump(thing.Place(), {100, 40}, 20, 1).SetEase(Ease::Linear);
  Loop::Step(0.5);
  EXPECT_EQ(thing.place, (Vector2{50, 40}));
  Loop::Step(0.5);
  EXPECT_EQ(thing.place, (Vector2{100, 40}));
}

TEST_F(TweenTests, FollowsAPathThroughItsPointsAtAnEvenPace) {
  Tween::Path(thing.Place(), {{0, 0}, {50, 50}, {100, 0}}, 1).SetEase(Ease::Linear);
  std::vector<Vector2> seen = {{0, 0}};
  for (int i = 0; i < 20; ++i) {
    Loop::Step(0.05);
    seen.push_back(thing.place);
  }
  EXPECT_NEAR(seen[10].x, 50, 1e-3);
  EXPECT_NEAR(seen[10].y, 50, 1e-3);
  EXPECT_EQ(seen.back(), (Vector2{100, 0}));
  // The distance covered in step i; seen begins with the first point, so entry i is the place
  // after i steps.
  const auto pace = [&seen](size_t i) { return (seen[i] - seen[i - 1]).Length(); };
  for (size_t i = 2; i < seen.size(); ++i) EXPECT_NEAR(pace(i), pace(1), pace(1) * 0.05) << i;
}

TEST_F(TweenTests, DiesWithItsObject) {
  const Tween tween = Tween::To(thing.Value(), 1, 1).OnComplete(Log("there")).OnKill(Log("over"));
  Loop::Step(0.1);
  const float value = thing.value;
  // The field outlives this, so the test can see that nothing is written to it any more.
  thing.life.reset();
  Loop::Step(0.1);
  EXPECT_EQ(thing.value, value);
  EXPECT_FALSE(tween.IsActive());
  EXPECT_THAT(log, ElementsAre("over"));
}

TEST_F(TweenTests, ASequencePlaysItsStepsInOrderAndLeavesNoneOut) {
  // The sequence lasts 1 + 0.5 + 0.5 = 2 seconds, as the joined yoyo runs beside the first tween.
  // A frame of 5 seconds passes all of it in one step, and the call in the middle must still find
  // the value at 4.
  for (const double frame : {0.1, 0.25, 5.0}) {
    log.clear();
    thing.value = 0;
    Sequence sequence;
    sequence.Call(Log("begin"))
        .Append(Tween::To(thing.Value(), 4, 1).OnComplete(Log("risen")))
        .Join(Tween::To(thing.Place(), {8, 0}, 0.5f).Loops(2, LoopKind::Yoyo))
        .Wait(0.5f)
        .Call([this] { log.push_back("rested at " + std::to_string(std::lround(thing.value))); })
        .Append(Tween::To(thing.Value(), 1, 0.5f))
        .OnKill(Log("over"));
    for (double time = 0; time < 2.5; time += frame) Loop::Step(frame);
    EXPECT_THAT(log, ElementsAre("begin", "risen", "rested at 4", "over")) << frame;
    EXPECT_FLOAT_EQ(thing.value, 1);
    EXPECT_EQ(thing.place, Vector2());
  }
}

TEST_F(TweenTests, ASequenceStartsEveryRoundWhereItBeganFirst) {
  thing.value = 10;
  Sequence sequence;
  sequence.Append(Tween::To(thing.Value(), 20, 1).SetEase(Ease::Linear))
      .Append(Tween::To(thing.Value(), 0, 1).SetEase(Ease::Linear))
      .Loops(-1);
  std::vector<float> seen;
  for (int i = 0; i < 6; ++i) {
    Loop::Step(0.75);
    seen.push_back(std::round(thing.value * 10) / 10);
  }
  // The second round starts from 10 again, not from the 0 where the first ended: after 2.25
  // seconds it is a quarter of the way to 20, at 12.5.
  EXPECT_THAT(seen, ElementsAre(17.5f, 10, 12.5f, 20, 5, 15));
  sequence.Kill();
  Loop::Step(0.75);
  EXPECT_FLOAT_EQ(thing.value, 15);
}

Task<> Follow(Tween tween, CancellationToken token, OnCancel onCancel, bool throws, std::string& end) {
  // The tween and the token are copied into the coroutine, but end is a reference, so the caller's
  // string must outlive the wait.
  try {
    co_await Await(tween, token, onCancel, throws);
    end = "ended";
  } catch (const OperationCanceledException&) {
    end = "cancelled";
  }
}

TEST_F(TweenTests, ACancelledWaitDoesToTheTweenWhatWasSaid) {
  const struct {
    OnCancel onCancel;
    bool throws, isActive, completes;
    float value;
  } cases[] = {{OnCancel::Leave, true, true, false, 0.5f},
               {OnCancel::Kill, true, false, false, 0.5f},
               {OnCancel::Kill, false, false, false, 0.5f},
               {OnCancel::KillWithCallbacks, true, false, true, 0.5f},
               {OnCancel::Complete, true, false, true, 1}};
  for (const auto& c : cases) {
    log.clear();
    thing.value = 0;
    std::string end;
    CancellationTokenSource source;
    Tween tween = Tween::To(thing.Value(), 1, 1).SetEase(Ease::Linear).OnComplete(Log("there"));
    Follow(tween, source.get_token(), c.onCancel, c.throws, end).Forget();
    Loop::Step(0.5);
    EXPECT_EQ(end, "");
    // The waiter goes on inside this call, so its result is checked without another step.
    source.request_stop();
    EXPECT_EQ(end, c.throws ? "cancelled" : "ended");
    EXPECT_EQ(tween.IsActive(), c.isActive);
    EXPECT_EQ(log.size(), c.completes);
    EXPECT_FLOAT_EQ(thing.value, c.value);
    // After Leave the tween still runs and would write into the value of the next case.
    tween.Kill();
  }
}

TEST_F(TweenTests, AWaitEndsInTheFrameOfTheLastStep) {
  std::string end;
  Follow(Tween::To(thing.Value(), 1, 0.4f), {}, OnCancel::Kill, true, end).Forget();
  // 0.4 seconds are 24 frames of a sixtieth each, so the wait is still open after 23.
  for (int i = 0; i < 23; ++i) Loop::Step();
  EXPECT_EQ(end, "");
  Loop::Step();
  EXPECT_EQ(end, "ended");
  EXPECT_FLOAT_EQ(thing.value, 1);
}

TEST_F(TweenTests, CanRestAndBePlayedAgainAndIsFoundByItsId) {
  Tween tween = Tween::FromTo(thing.Value(), 3, 5, 1).SetDelay(0.5f).SetId("keys").Rewind();
  EXPECT_FLOAT_EQ(thing.value, 3);
  Loop::Step(2);
  EXPECT_FLOAT_EQ(thing.value, 3);
  EXPECT_EQ(Tween::List("keys").size(), 1);
  EXPECT_EQ(Tween::List("other").size(), 0);
  for (int round = 0; round < 2; ++round) {
    Tween::PlayAll("keys");
    // Covers the delay of 0.5 and the move of 1. The finished tween leaves the list, and Rewind
    // brings it back for the next round.
    Loop::Step(1.5);
    EXPECT_FLOAT_EQ(thing.value, 5);
    EXPECT_EQ(Tween::List("keys").size(), 0);
    tween.Rewind();
    EXPECT_FLOAT_EQ(thing.value, 3);
  }
}

// Wanders about at random, resting now and then.
Task<> Wander(std::shared_ptr<Thing> thing) {
  while (true) {
    // Braces evaluate their values from left to right, so the order of the random draws is fixed
    // by the language.
    const Vector2 place{Random::Float() * 1000, Random::Float() * 1000};
    co_await Await(Tween::Jump(thing->Place(), place, 50, 0.1f + Random::Float()));
    co_await Delay(Random::Float() * 0.2f);
  }
}

TEST_F(TweenTests, TwoMinutesOfManyAnimationsRepeatExactly) {
  std::vector<std::string> runs;
  for (int run = 0; run < 2; ++run) {
    Random::Seed(7);
    std::vector<std::shared_ptr<Thing>> things;
    for (int i = 0; i < 200; ++i) Wander(things.emplace_back(std::make_shared<Thing>())).Forget();
    std::string& places = runs.emplace_back();
    for (int part = 0; part < 10; ++part) {
      Loop::RunFor(12);
      for (const auto& one : things) places += fmt::format("{} {}, ", one->place.x, one->place.y);
    }
    // The wanderers have no end of their own; stopped here, they can't draw random numbers during
    // the next run.
    Loop::Shutdown();
  }
  EXPECT_TRUE(runs[0] == runs[1]);
  // Two runs in which nothing moved would be equal as well, so the first places must differ from
  // the last.
  EXPECT_NE(runs[0].substr(0, 100), runs[0].substr(runs[0].size() - 100));
}

}  // namespace
}  // namespace engine
