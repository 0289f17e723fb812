/*
 * Tests the animator from the rules of its states down to drawing. Make writes a controller to a
 * temporary folder and builds a view around it; Play runs a script of steps and triggers on that
 * view and returns what happened as one line of text. Most rules are therefore rows of a script
 * and its expected story. The other tests look at the animated objects themselves, at time and
 * speed, at errors in controllers, at redrawing and at tweens started by code. Loop, Time and
 * Assets are shared by all tests, so the fixture and the tests have to put them back.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "Folders.h"
#include "engine/animation/Animator.h"
#include "engine/animation/TweenComponent.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

// The object that is animated, and what its animation calls.
class AnimatedView final : public Component {
 public:
  void Bind(Fields& fields) override {
    fields("animator", animator).Optional("fade", fade);
    // Makes the two methods known by name, so that an Event with call='OnEvent' or
    // call='OnTrigger' in a controller can reach them.
    fields("OnEvent", this, &AnimatedView::OnEvent)("OnTrigger", this, &AnimatedView::OnTrigger);
  }
  void OnEvent(const std::string& text) { events.push_back(text); }
  void OnTrigger(const std::string& trigger) { animator->SetTrigger(trigger); }

  Ref<Animator> animator;
  Ref<TweenComponent> fade;
  std::vector<std::string> events;
};
const ComponentClass<AnimatedView> registered;

class AnimatorTests : public testing::Test {
 protected:
  AnimatorTests() { Assets::AddFolder(_folder); }
  // The view goes first, so that it no longer uses its controller when UnloadUnused runs. A new
  // fixture counts from 0 again and reuses names such as "test1", so nothing loaded here should
  // outlast the test.
  ~AnimatorTests() override {
    if (view) view->Owner().Destroy();
    Loop::Shutdown();
    Assets::RemoveFolder(_folder);
    Assets::UnloadUnused();
  }

  void Make(const std::string& states, const std::string& content = "<Rect name=\"Window\" size=\"100 50\"/>") {
    if (view) view->Owner().Destroy();
    // A fresh name for every call, so that a controller loaded earlier in the same test is not
    // found in place of the new one.
    const std::string name = "test" + std::to_string(++_made);
    Files::Write(_folder + "/animations/" + name + ".xml", "<Controller>" + states + "</Controller>");
    const auto source = Template::Parse(
        "<AnimatedView>" + content + "<Animator controller=\"" + name + "\"/></AnimatedView>", "test.xml");
    view = source->Instantiate(container)->Get<AnimatedView>();
  }

  // Plays a script and tells how things stand after each word: state, time, and a star during a transition.
  // `|` steps by a quarter of a second, `+Name` and `-Name` set and reset a trigger, `Name=1` sets a number or flag,
  // `off` and `on` switch the object.
  std::string Play(const std::string& script) {
    std::istringstream words(script);
    std::string story;
    for (std::string word; words >> word;) {
      Animator& animator = *view->animator;
      const size_t events = view->events.size();
      // The order of the branches matters: a lone "-" has to be caught before the words that begin
      // with it. What fits nothing else is read as "Name=value", and SetInteger serves flags too,
      // as 0 and 1.
      if (word == "|")
        Loop::Step(0.25);
      else if (word == "on" || word == "off")
        view->Owner().SetActive(word == "on");
      else if (word[0] == '+')
        animator.SetTrigger(word.substr(1));
      else if (word == "-")
        animator.ResetAllTriggers();
      else if (word[0] == '-')
        animator.ResetTrigger(word.substr(1));
      else
        animator.SetInteger(word.substr(0, word.find('=')), std::stoi(word.substr(word.find('=') + 1)));
      // A state without a clip is shown as "-". Only events that came during this word are added,
      // so "A:0.5!x" means that x was called in the step that led to 0.5.
      story += fmt::format("{}{}:{}{}", story.empty() ? "" : " ", animator.Clip().empty() ? "-" : animator.Clip(),
                           animator.NormalizedTime(), animator.IsInTransition() ? "*" : "");
      for (size_t i = events; i < view->events.size(); ++i) story += "!" + view->events[i];
    }
    return story;
  }

  Container container;
  Ref<AnimatedView> view;

 private:
  const TestFolder _folder;
  int _made = 0;
};

// Time is told in lengths of the state and runs on: a step of 0.25 in a state of 0.5 seconds adds
// 0.5, and a loop in its third round stands above 2. A state without length is past its end after
// the first step and then counts seconds on top of 1, hence 1.25 and 1.5. The star stands from the
// entry into a state until the next step.
TEST_F(AnimatorTests, StatesFollowTheirRules) {
  // A waiting trigger shows the rule about ends best. With "+A +B | | | | |", A reaches its end at
  // 1 on the second step, is still there at 1.5 on the third, and gives way to B on the fourth. If
  // B is triggered when A stands at 2.5, it begins without a step. Triggers set while the object
  // is off are kept in order: A and then B end in B, and C, which has to wait for an end, follows
  // after B.
  const struct {
    const char* rule;
    const char* states;
    const char* script;
    const char* story;
  } cases[] = {
      {"a trigger acts at once, also on its own state; time runs on past the end",
       "<State name='Idle'/><State name='A' seconds='0.5'/>",  //
       "+A | | | +A | +B |", "A:0* A:0.5 A:1 A:1.5 A:0* A:0.5 A:0.5 A:1"},
      {"a state without length has ended after one step",  //
       "<State name='Idle'/>", "| |", "-:1.25 -:1.5"},
      {"a trigger that fits no state stays set until it does, or is reset",
       "<State name='Idle'/><State name='A' seconds='0.5'/><State name='B' seconds='0.5' from='A'/>",
       "+B | +A | | +A -B | |", "-:0* -:1.25 A:0* B:0* B:0.5 A:0* A:0* A:0.5 A:1"},
      {"a waiting trigger follows one step after the end was there to be seen",
       "<State name='Idle'/><State name='A' seconds='0.5'/><State name='B' seconds='0.5' afterEnd='true'/>",
       "+A +B | | | | |", "A:0* A:0* A:0.5 A:1 A:1.5 B:0* B:0.5"},
      {"one that is set after the end acts at once",
       "<State name='Idle'/><State name='A' seconds='0.5'/><State name='B' seconds='0.5' afterEnd='true'/>",
       "+A | | | | | +B", "A:0* A:0.5 A:1 A:1.5 A:2 A:2.5 B:0*"},
      {"all triggers can be reset",
       "<State name='Idle'/><State name='A' seconds='0.5'/><State name='B' seconds='0.5' afterEnd='true'/>",
       "+A +B - | | | |", "A:0* A:0* A:0* A:0.5 A:1 A:1.5 A:2"},
      {"the next state follows by itself, one step after the end",
       "<State name='A' seconds='0.25' next='B'/><State name='B' seconds='0.5'/>", "| | | |", "A:1 A:2 B:0* B:0.5"},
      {"a loop ends after a round, and goes on",  //
       "<State name='A' seconds='0.5' loop='true'><Event at='0.25' call='OnEvent' value='x'/></State>", "| | | | |",
       "A:0.5!x A:1 A:1.5!x A:2 A:2.5!x"},
      {"events come in order, in the step that passes them, never inside the call",
       "<State name='Idle'/><State name='A' seconds='0.5'><Event at='0.3' call='OnEvent' value='c'/>"
       "<Event call='OnEvent' value='a'/><Event at='0.2' call='OnEvent' value='b'/></State>",
       "+A | | |", "A:0* A:0.5!a!b A:1!c A:1.5"},
      {"an event can lead to another state, and those passed with it still come",
       "<State name='Idle'/><State name='B' seconds='0.5'/><State name='A' seconds='0.5'>"
       "<Event at='0.1' call='OnTrigger' value='B'/><Event at='0.2' call='OnEvent' value='x'/>"
       "<Event at='0.5' call='OnEvent' value='lost'/></State>",
       "+A | | |", "A:0* B:0*!x B:0.5 B:1"},
      {"flags and numbers act when they change, and lead out of a state that they forbid",
       "<State name='Idle'/><State name='Open' seconds='0.5'/><State name='Shut' seconds='0.5' from='Open' on='!Open'/>"
       "<State name='Two' seconds='0.5' on='Step=2'/>",
       "Open=0 Open=1 Open=1 | Step=2 | Open=0 Open=1 Open=0",
       "-:0* Open:0* Open:0* Open:0.5 Two:0* Two:0.5 Two:0.5 Open:0* Shut:0*"},
      {"an inactive animator stands still, begins anew, and then does what was asked meanwhile, in order",
       "<State name='Idle'/><State name='A' seconds='0.5'/><State name='B' seconds='0.5'/>"
       "<State name='C' seconds='0.5' afterEnd='true'/>",
       "+A | off | on off +C +A +B on | | | |",
       "A:0* A:0.5 A:0.5 A:0.5 -:0* -:0* -:0* -:0* -:0* B:0* B:0.5 B:1 B:1.5 C:0*"},
  };
  for (const auto& c : cases) {
    Make(c.states);
    EXPECT_EQ(Play(c.script), c.story) << c.rule;
  }
}

TEST_F(AnimatorTests, StatesBeginWithTheValuesOfTheTemplate) {
  Make(R"(<State name="Idle"/>
          <State name="Grow">
            <Tween node="Window" property="scale" to="2" seconds="0.5" ease="Linear"/>
            <Tween node="Window" property="position" from="0 0" to="40 20" at="0.25" seconds="0.5" ease="Linear"/>
          </State>
          <State name="Blink">
            <Tween property="alpha" to="0" seconds="0.25"/>
            <Tween property="alpha" to="0.5" at="0.5" seconds="0.25"/>
            <Tween node="Window" property="active" to="false" at="0.5"/>
          </State>)",
       R"(<Rect name="Window" position="8 4" scale="1.5"/>)");
  SceneObject& window = *view->Owner().Find("Window");
  const auto look = [&] {
    const Rect& rect = window.GetRect();
    const float alpha = view->Owner().Get<CanvasGroup>()->Alpha();
    return fmt::format("{} {},{} {} {}", rect.LocalScale().x, rect.AnchoredPosition().x, rect.AnchoredPosition().y,
                       alpha, window.ActiveSelf() ? "seen" : "hidden");
  };
  const auto play = [&](const char* trigger) {
    std::vector<std::string> seen;
    view->animator->SetTrigger(trigger);
    // Looks before stepping, so the four entries show the times 0, 0.25, 0.5 and 0.75 after the
    // trigger.
    for (int i = 0; i < 4; ++i, Loop::Step(0.25)) seen.push_back(look());
    return seen;
  };
  using testing::ElementsAre;
  EXPECT_EQ(look(), "1.5 8,4 1 seen");
  // Scale has no "from" and starts at the template's 1.5, while the position takes its "from" at
  // once, although its tween begins only at 0.25. At 0.5 it is halfway, at 20,10. Blink then finds
  // the window at 1.5 and 8,4 again, not where Grow left it, and its second alpha tween starts
  // from the 0 that the first one reached.
  EXPECT_THAT(play("Grow"), ElementsAre("1.5 0,0 1 seen", "1.75 0,0 1 seen", "2 20,10 1 seen", "2 40,20 1 seen"));
  EXPECT_THAT(play("Blink"), ElementsAre("1.5 8,4 1 seen", "1.5 8,4 0 seen", "1.5 8,4 0 hidden", "1.5 8,4 0.5 hidden"));
  view->animator->SetTrigger("Idle");
  EXPECT_EQ(look(), "1.5 8,4 1 seen");
}

TEST_F(AnimatorTests, WhatAStateBringsUpMayLeadToTheNextOne) {
  struct Hasty final : Component {
    // Runs in the middle of SetTrigger("A"), when A's first tween switches the window on, and so
    // asks for the next state before A is fully entered.
    void OnEnable() override { Owner().GetUpwards<Animator>()->SetTrigger("B"); }
  };
  Make(R"(<State name="Idle"/>
          <State name="A">
            <Tween node="Window" property="active" to="true"/>
            <Tween node="Window" property="scale" from="3" to="4" seconds="1"/>
          </State>
          <State name="B"><Tween node="Window" property="active" to="true"/></State>)",
       R"(<Rect name="Window" active="false"/>)");
  SceneObject& window = *view->Owner().Find("Window");
  window.Add<Hasty>();
  view->animator->SetTrigger("A");
  EXPECT_TRUE(view->animator->IsState("B"));
  // The scale tween of A, which would start at 3, must leave no trace once B has taken over.
  EXPECT_EQ(window.GetRect().LocalScale(), (Vector2{1, 1}));
}

TEST_F(AnimatorTests, SpeedStretchesTimeAndTheGameCanStandStill) {
  Make("<State name='A' seconds='1'/>");
  view->animator->SetSpeed(2);
  // A step is worth 0.25 * 2 = 0.5 of a second here. Later, at half speed, it is worth 0.125,
  // which leads from 2.5 to 2.625.
  EXPECT_EQ(Play("| | |"), "A:0.5 A:1 A:1.5");
  Time::SetScale(0);
  EXPECT_EQ(Play("| |"), "A:1.5 A:1.5");
  // The scale is global and would stop the tests that follow if it stayed at 0.
  Time::SetScale(1);
  EXPECT_EQ(Play("| |"), "A:2 A:2.5");
  view->animator->SetSpeed(0.5);
  EXPECT_EQ(Play("|"), "A:2.625");
}

TEST_F(AnimatorTests, BrokenControllersNameFileLineAndReason) {
  const struct {
    const char* xml;
    const char* reason;
  } cases[] = {
      {"<Controller>\n<State name='A'>\n</Controller>", "c.xml:3: "},
      {"<Controller/>", "c.xml:1: there is no state"},
      {"<Controller>\n<State name='A' next='B'/></Controller>", "c.xml:2: there is no state \"B\""},
      {"<Controller><State name='A' colour='red'/></Controller>", "c.xml:1: unknown attribute \"colour\""},
      {"<Controller><State name='A'>\n<Tween property='depth'/></State></Controller>", "c.xml:2: "},
      {"<Controller><State name='A'>\n\n<Tween property='alpha' to='much'/></State></Controller>", "c.xml:3: \"much\""},
  };
  for (const auto& [xml, reason] : cases) {
    try {
      Controller::Parse(xml, "c.xml");
      ADD_FAILURE() << xml;
    } catch (const ContentException& exception) {
      // Only the beginning is compared, so some rows fix no more than file and line and leave the
      // rest of the message open.
      EXPECT_THAT(exception.what(), testing::StartsWith(reason));
    }
  }
  // The controller can be read by itself. That there is no node "Door" comes out only when it
  // meets the objects of a template.
  EXPECT_THROW(Make("<State name='A'><Tween node='Door' property='alpha'/></State>"), ContentException);
}

TEST_F(AnimatorTests, EverySharedControllerCanBeRead) {
  Looks::Load(kContentFolder + std::string("/looks.xml"));
  int count = 0;
  for (const auto& entry : std::filesystem::directory_iterator(kContentFolder + std::string("/animations"))) {
    EXPECT_NO_THROW(Controller::Load(entry.path().stem().string())) << entry.path();
    ++count;
  }
  // An empty folder would otherwise pass without a single controller having been read.
  EXPECT_GT(count, 0);
}

TEST_F(AnimatorTests, AHeldPoseIsNotDrawnAgain) {
  Make("<State name='A'><Tween property='alpha' from='0' seconds='0.5'/></State>");
  Painter painter;
  std::vector<bool> drawn;
  for (int i = 0; i < 5; ++i) {
    // Drawing comes first in each round, so NeedsDrawing tells afterwards what that one step
    // changed. The fade takes two steps of 0.25, and from the third on the pose is held and
    // nothing has to be drawn.
    painter.Begin(100, 100, {});
    SceneTree::Draw(painter);
    painter.Finish();
    Loop::Step(0.25);
    drawn.push_back(SceneTree::NeedsDrawing());
  }
  EXPECT_THAT(drawn, testing::ElementsAre(true, true, false, false, false));
}

TEST_F(AnimatorTests, ATemplateDescribesTweensThatCodePlays) {
  Make("<State name='Idle'/>", R"(<TweenComponent name="fade" property="alpha" from="0" delay="0.25" seconds="0.5"/>)");
  const CanvasGroup& group = *view->Owner().Get<CanvasGroup>();
  Loop::Step(1);
  EXPECT_EQ(group.Alpha(), 1);
  for (int round = 0; round < 2; ++round) {
    // The tween does not start by itself, as the step of a whole second above shows. Rewind puts
    // alpha to 0 at once, the first step uses up the delay, and the second reaches the middle,
    // where alpha is 0.75 and not 0.5 because the default ease is not linear. The second round
    // proves that it can be played again.
    view->fade->Rewind();
    EXPECT_EQ(group.Alpha(), 0);
    view->fade->Play();
    Loop::Step(0.25);
    EXPECT_EQ(group.Alpha(), 0);
    Loop::Step(0.25);
    EXPECT_EQ(group.Alpha(), 0.75f);
    Loop::Step(0.25);
    EXPECT_EQ(group.Alpha(), 1);
  }
}

}  // namespace
}  // namespace engine
