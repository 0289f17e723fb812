#include <gmock/gmock.h>

#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/AnimationEventsReceiver.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/base/Helpers/Infrastructure/TweenHelper.h"
#include "tests/Player.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

using engine::Animator;
using H = AnimatorHelpers;

// "Show" takes a second and raises an event in its middle; "Locked" is never entered.
constexpr char kController[] = R"(
<Controller entry="Idle">
  <State name="Idle"/>
  <State name="Show" seconds="1"><Event at="0.5" call="OnEvent" value="Half"/>
    <Event at="0.5" call="OnEventAnimationEvent" value="Half 3 0.5"/></State>
  <State name="Done" from="Show" afterEnd="true" on="Next" seconds="1"/>
</Controller>)";

class AnimationWaits : public testing::Test {
 protected:
  AnimationWaits() {
    engine::Files::Write(folder + "/animations/test.xml", kController);
    engine::Assets::AddFolder(folder);
    object = engine::Template::Parse(R"(<Rect><Animator controller="test"/><AnimationEventsReceiver/>
        <Rect name="mark"/></Rect>)",
                                     "test.xml")
                 ->Instantiate(container);
    animator = object->Get<Animator>();
    Loop::RunFor(1);  // the entry state is over
  }
  ~AnimationWaits() override {
    if (object) object->Destroy();
    Loop::Shutdown();
    engine::Assets::RemoveFolder(folder);
    engine::Assets::UnloadUnused();
  }
  // How long it takes until the task ends, to a tenth of a second.
  double TimeOf(const Task<>& task) {
    const float start = engine::Time::Now();
    EXPECT_TRUE(Loop::RunUntil([&] { return task.IsFinished(); }, 10));
    return std::round((engine::Time::Now() - start) * 10) / 10;
  }

  const engine::TestFolder folder;
  engine::Container container;
  Ref<SceneObject> object;
  Ref<Animator> animator;
};

TEST_F(AnimationWaits, EndAfterTheStateThatATriggerBegan) {
  animator->SetTrigger("Show");
  EXPECT_EQ(TimeOf(H::WaitForAnyAnimationEndsAsync(animator)), 1);
  EXPECT_GT(animator->NormalizedTime(), 1);
  EXPECT_EQ(TimeOf(H::WaitForAnimationEndsAsync(animator, "Show")), 0);
  EXPECT_EQ(TimeOf(H::PlayAndAwaitAnimationByStateName(animator, "Next", "Done")), 1);
}

TEST_F(AnimationWaits, ATriggerThatLeadsNowhereIsTakenBack) {
  CancellationTokenSource source;
  const Task<bool> wait =
      engine::Quiet(H::PlayTriggerAwaitState(animator, "Next", "Done", engine::Moment::Update, source.get_token()));
  Loop::RunFor(0.2);
  animator->SetTrigger("Show");
  Loop::RunFor(3);
  EXPECT_TRUE(animator->IsState("Show"));
  source.request_stop();
}

TEST_F(AnimationWaits, OneOfThemAlsoEndsWhenTheStateIsLeftOrTheAnimatorGone) {
  animator->SetTrigger("Show");
  Task<> wait = H::WaitForAnyAnimationEndOrTransitionAsync(animator);
  Loop::RunFor(0.3);
  EXPECT_FALSE(wait.IsFinished());
  animator->SetTrigger("Idle");
  EXPECT_EQ(TimeOf(wait), 0);
  animator->SetTrigger("Show");
  wait = H::WaitForAnyAnimationEndOrTransitionAsync(animator);
  Loop::RunFor(0.3);
  object->Destroy();
  EXPECT_EQ(TimeOf(wait), 0);
}

TEST_F(AnimationWaits, CallBackOnceTheNextStateHasPlayed) {
  std::string log;
  H::WaitForAnyAnimation(animator, [&] { log += "any "; });
  H::WaitForSpecificAnimation(animator, "Done", [&] { log += "done "; });
  Loop::RunFor(2);
  EXPECT_EQ(log, "");
  animator->SetTrigger("Show");
  Loop::RunFor(1.2);
  EXPECT_EQ(log, "any ");
  animator->SetTrigger("Next");
  Loop::RunFor(1.2);
  EXPECT_EQ(log, "any done ");
}

TEST_F(AnimationWaits, EventsOfAClipReachThoseWhoAskForThem) {
  const auto receiver = object->Get<AnimationEventsReceiver>();
  std::string log;
  const auto number = receiver->SubscribeToEvent<int>("Half", [&](int value) { log += std::to_string(value) + " "; });
  const auto real =
      receiver->SubscribeToEvent<float>("Half", [&](float value) { log += value == 0.5f ? "half" : "?"; });
  const Task<> wait = receiver->WaitForEventAsync("Half");
  animator->SetTrigger("Show");
  EXPECT_EQ(TimeOf(wait), 0.5);
  EXPECT_EQ(log, "3 half");
}

TEST_F(AnimationWaits, TweensOfATemplateArePlayedFromTheirBeginning) {
  object = engine::Template::Parse("<Rect><TweenComponent property='alpha' from='0' to='1' seconds='0.5'/></Rect>",
                                   "tween.xml")
               ->Instantiate(container);
  const auto fade = object->Get<engine::TweenComponent>();
  for (int i = 0; i < 2; ++i) EXPECT_EQ(TimeOf(TweenHelper::PlayAsync({fade}, engine::OnCancel::Kill)), 0.5);
}

TEST_F(AnimationWaits, ACancelledTweenStaysOrJumpsToItsEnd) {
  for (const bool complete : {false, true}) {
    float value = 0;
    const engine::Property<float> property{[] { return true; }, [&] { return value; }, [&](float to) { value = to; }};
    CancellationTokenSource source;
    const Task<> wait = AsAwaitable(engine::Tween::To(property, 10, 1), source.get_token(), complete);
    Loop::RunFor(0.5);
    source.request_stop();
    EXPECT_EQ(TimeOf(wait), 0);
    EXPECT_EQ(value == 10, complete);
  }
}

}  // namespace
}  // namespace game
