/*
 * Plays a tutorial of three steps on a small screen and checks its events, its reward and its
 * stored completion, then tries single tutorial items on their own. Lesson creates its items while
 * it is initialized, and its steps wait on them one after another. When it ends or is skipped, the
 * completion is stored first and the reward for the same type follows. The cases let time pass
 * with Loop and act for the player with taps, a skip or a call that ends the last step.
 */
#include "engine/core/Waits.h"
#include "engine/widgets/Pointer.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/play/TutorialModule/Infrastructure/TutorialData.h"
#include "tests/GameModules.h"

// A name of its own instead of none: coroutines of templates can't take classes without linkage.
namespace game::tutorial_tests {

using engine::Player;

// Points at the stone, says something about it, and waits for the screen.
struct Lesson final : BaseTutorialPresenter {
  explicit Lesson(std::shared_ptr<TutorialServices> services) : BaseTutorialPresenter(std::move(services)) {}
  game::TutorialType TutorialType() const override { return TutorialType::ResultNextButton; }
  std::vector<std::string> GetTutorialStepsNames() override { return {"point", "tell", "wait"}; }
  // Each entry belongs to the name at the same index above, which is sent as the step id. The
  // lambdas read area and text when a step runs, not when the list is made, so InitializeTutorial
  // must have filled them by then.
  std::vector<Step> GetTutorialSteps() override {
    return {[this](auto token) { return area->ShowAndWaitForInteract(token); },
            [this](auto token) { return text->ShowAndWaitForClose(token); },
            [this](auto token) { return WaitForCustomStepCompletion(token); }};
  }
  Task<> InitializeTutorial(CancellationToken token) override {
    const Ref<SceneObject> screen = Player::Find("Screen");
    // Found before the first wait and used after the second, so the stone has to stay alive in
    // between. Without a stone the tutorial doesn't get as far as its steps.
    engine::Rect& stone = Player::Find("Stone").GetRect();
    area = co_await CreateItem<IInteractableTutorialItem>(TutorialItemNames::InteractableTutorialItem, screen, token);
    text = co_await CreateItem<IDirectionalInfoTextTutorialItem>(TutorialItemNames::DirectionalInfoTextTutorialItem,
                                                                 screen, token);
    area->SetTarget(stone.WorldPosition());
    text->SetText("This stone is the next one.");
    text->SetAboveTarget(stone.WorldCorners()[1]);
  }
  using BaseTutorialPresenter::CreateItem;
  Ref<IInteractableTutorialItem> area;
  Ref<IDirectionalInfoTextTutorialItem> text;
};

struct Reward final : ITutorialCompletionAction {
  explicit Reward(ITutorialService& service) : service(service) {}
  game::TutorialType TutorialType() const override { return TutorialType::ResultNextButton; }
  // Notes whether the completion was already stored when the reward came. Texts are appended, so a
  // second reward would show as well.
  void GiveReward() override { given += service.IsTutorialCompleted(TutorialType()) ? "stored " : "early "; }
  Task<> ShowCompleteResult(CancellationToken) override { return CompletedTask(); }
  ITutorialService& service;
  std::string given;
};

class Tutorials : public GameModules {
 protected:
  Tutorials() {
    // Bound before the lesson is created. Reward and lesson return the same tutorial type, which
    // ties them together.
    project.Bind<ITutorialCompletionAction>().ToInstance(reward);
    screen = engine::Template::Parse(R"(<Canvas name="Screen"><Image look="paper" fill="parent"/>
      <Button name="Stone" look="level" size="180 180"/></Canvas>)",
                                     "test.xml")
                 ->Instantiate(project);
    lesson = project.Create<Lesson>();
  }

  const std::shared_ptr<Reward> reward = std::make_shared<Reward>(project.Resolve<ITutorialService>());
  Ref<SceneObject> screen;
  std::shared_ptr<Lesson> lesson;
};

std::vector<std::string> EventsNamed(const std::string& name) {
  std::vector<std::string> events;
  // The quotes are part of the search, so "tutorial step" doesn't find a longer name that begins
  // with it.
  for (const std::string& call : engine::StandIn::Calls())
    if (call.find("\"" + name + "\"") != std::string::npos) events.push_back(call);
  return events;
}

TEST_F(Tutorials, SkippedInTheirSecondStepTheyGiveTheirRewardAndStayAway) {
  std::string started;
  const auto steps = lesson->TutorialStepStarted.Subscribe(
      [&](auto, int step, int count) { started += std::to_string(step) + "/" + std::to_string(count) + " "; });
  const Task<> playing = lesson->PlayTutorial({});
  Loop::RunFor(1);
  Player::Shoot("tutorial-area");
  Player::Press({100, 100});
  EXPECT_EQ(started, "1/3 ") << "a tap beside the area counts";
  Player::Click("Stone");
  Loop::RunFor(2);
  Player::Shoot("tutorial-text");
  EXPECT_EQ(started, "1/3 2/3 ");

  lesson->SkipTutorial();
  // The second skip must change nothing: there is one reward and one event, which names the step
  // that was running, and the third step doesn't start.
  lesson->SkipTutorial();
  Loop::RunFor(1);
  EXPECT_EQ(reward->given, "stored ");
  EXPECT_TRUE(playing.IsFinished());
  EXPECT_EQ(started, "1/3 2/3 ");
  ASSERT_EQ(EventsNamed("tutorial skip").size(), 1u);
  const std::string skipped = EventsNamed("tutorial skip")[0];
  EXPECT_NE(skipped.find(R"("step id":"tell")"), std::string::npos) << skipped;
  EXPECT_NE(skipped.find(R"("tutorial name":"play next button")"), std::string::npos) << skipped;
  lesson->Dispose();
  EXPECT_FALSE(lesson->text);

  // A second container loads the profile anew, so the completion must have been saved outside the
  // first one.
  engine::Container next;
  InstallModules(next, false);
  next.Resolve<IUserProfile>().Initialize();
  EXPECT_TRUE(next.Resolve<ITutorialService>().IsTutorialCompleted(TutorialType::ResultNextButton));
}

TEST_F(Tutorials, TheLastStepEndsThemWhenTheScreenSaysSo) {
  std::string order;
  const auto completed = project.Resolve<ITutorialManager>().TutorialCompleted.Subscribe(
      [&](auto type) { order += project.Resolve<ITutorialService>().IsTutorialCompleted(type) ? "late" : "event"; });
  const Task<> playing = lesson->PlayTutorial({});
  Loop::RunFor(0.1);
  Player::Click("Stone");
  // A tap anywhere closes the text, after which the third step waits for CompleteCustomStep,
  // however much time passes.
  Player::Press({100, 100});
  Loop::RunFor(1);
  EXPECT_FALSE(playing.IsFinished());
  lesson->CompleteCustomStep();
  Loop::RunFor(0.1);
  EXPECT_TRUE(playing.IsFinished());
  EXPECT_EQ(order + " " + reward->given, "event stored ");
  EXPECT_EQ(EventsNamed("tutorial step").size(), 3u);
}

TEST_F(Tutorials, ThatFailAreNeitherStartedNorCompleted) {
  Ref<IHighlightObjectTutorialItem> wrongKind = nullptr;
  // Takes what it needs as parameters, since a coroutine keeps those in its own frame, while
  // captures would stay in the lambda object. The item is of another kind than the one asked for,
  // so the target stays null.
  const auto create = [](Lesson& by, Ref<IHighlightObjectTutorialItem>* to) -> Task<> {
    *to = co_await by.CreateItem<IHighlightObjectTutorialItem>("AnimatedTutorialItem", Player::Find("Screen"), {});
  };
  create(*lesson, &wrongKind).Forget();
  Loop::RunFor(0.1);
  EXPECT_FALSE(wrongKind);

  Player::Find("Stone").Destroy();
  lesson->PlayTutorial({}).Forget();
  Loop::RunFor(0.1);
  EXPECT_EQ(reward->given, "");
  EXPECT_FALSE(project.Resolve<ITutorialService>().IsTutorialCompleted(TutorialType::ResultNextButton));
}

TEST_F(Tutorials, AreDueWhileTheirConditionHoldsAndTheyAreNotCompleted) {
  ITutorialManager& manager = project.Resolve<ITutorialManager>();
  ITutorialService& service = project.Resolve<ITutorialService>();
  IUserProfile& userProfile = project.Resolve<IUserProfile>();
  EXPECT_FALSE(manager.IsTutorialActive(TutorialType::DailyChallengeFirstLevelComplete)) << "none was won yet";
  EXPECT_TRUE(manager.IsTutorialActive(TutorialType::AutoPlayTapButton));
  // Names that the profile already holds must survive: the first is still at index 0 after all
  // tutorials are completed and one is reset.
  userProfile.Set(TutorialData{{"OfAnotherVersion", "Profile"}});
  service.CompleteTutorial(TutorialType::AutoPlayTapButton);
  EXPECT_FALSE(manager.IsTutorialActive(TutorialType::AutoPlayTapButton));
  service.CompleteAllTutorials();
  EXPECT_EQ(userProfile.Get<TutorialData>().completedTutorials.size(), 37u);
  service.ResetTutorial(TutorialType::AutoPlayTapButton);
  EXPECT_TRUE(manager.IsTutorialActive(TutorialType::AutoPlayTapButton));
  EXPECT_EQ(userProfile.Get<TutorialData>().completedTutorials[0], "OfAnotherVersion");
}

class TutorialItems : public Tutorials {
 protected:
  template <class T>
  T& Make(const std::string& key) {
    const auto item =
        engine::Instantiate(project, engine::Assets::Load<BaseTutorialItemView>("TutorialItems/" + key), screen);
    // The cast to a reference throws std::bad_cast if the loaded view isn't a T.
    return dynamic_cast<T&>(*item);
  }
};

TEST_F(TutorialItems, APressAnywhereCountsInTheVeryFrameInWhichTheWaitBegins) {
  auto& hand = Make<InteractiveHintTutorialItemView>("AnimatedTutorialItem");
  std::optional<Task<>> wait;
  const auto begin = [&] { wait = hand.ShowAndWaitForInteraction({}); };
  // Begins the hand's wait in the frame of the press, and that same press must also end it within
  // one step. The function is taken by value because the coroutine goes on after this call
  // returns.
  const auto beginAtPress = [](std::function<void()> run) -> Task<> {
    co_await engine::Until([] { return engine::Pointer::Pressed(); });
    run();
  };
  beginAtPress(begin).Forget();
  Loop::RunFor(0.1);
  engine::Input::PointerDown({5, 5});
  Loop::Step();
  ASSERT_TRUE(wait);
  EXPECT_TRUE(wait->IsFinished());
  EXPECT_FALSE(hand.Owner().ActiveSelf());
}

TEST_F(TutorialItems, AHandTravelsItsPathAgainAndAgain) {
  auto& hand = Make<InteractiveHintTutorialItemView>("AnimatedTutorialItem");
  hand.SetTarget({100, 100});
  // The path starts at the target, and the hand is at x 300 after 1.5 seconds and at y 500 after
  // 2.95. At 3.15 it is near the start again, so it begins anew instead of travelling back.
  hand.SetMovementPath({{300, 100}, {300, 500}});
  hand.ShowAndWaitForInteraction({}).Forget();
  const auto place = [&] { return hand.GetRect().WorldPosition(); };
  Loop::RunFor(1.5);
  EXPECT_NEAR(place().x, 300, 2);
  Loop::RunFor(1.45);
  EXPECT_NEAR(place().y, 500, 3);
  Loop::RunFor(0.2);
  EXPECT_NEAR(place().x, 100, 10);
  EXPECT_NEAR(place().y, 100, 10);
}

TEST_F(TutorialItems, AToolTipsArrowPointsAsFarAsItReaches) {
  auto& toolTip = Make<ToolTipInfoTextTutorialItem>("ToolTipInfoTextTutorialItem");
  const engine::Rect& arrow = toolTip.Owner().Find("Panel/tail/arrowTransform")->GetRect();
  toolTip.SetTarget({700, 1500});
  EXPECT_FLOAT_EQ(arrow.WorldPosition().x, 700);
  // This target is out of the arrow's reach, so the arrow stops at a local x of 436 instead of
  // following it.
  toolTip.SetTarget({1075, 1500});
  EXPECT_FLOAT_EQ(arrow.LocalPosition().x, 436);
}

TEST_F(TutorialItems, AHighlightBecomesAsLargeAsItsTargetsChildren) {
  Player::Find("Stone").GetRect().SetLocalScale({2, 2});
  auto& shade = Make<HighlightObjectTutorialItem>("FadeTutorialItem");
  // Puts the shade between the paper at 0 and the stone. AdjustScale takes over the stone's scale
  // of 2 but must leave the shade's parent and place as they were, or the drawing order would
  // change.
  shade.Owner().SetSiblingIndex(1);
  shade.AdjustScale(Player::Find("Stone").GetRect());
  EXPECT_FLOAT_EQ(shade.GetRect().LocalScale().x, 2);
  EXPECT_EQ(shade.Owner().Parent(), screen);
  EXPECT_EQ(shade.Owner().SiblingIndex(), 1);
}

}  // namespace game::tutorial_tests
