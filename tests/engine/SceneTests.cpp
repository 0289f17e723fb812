/*
 * Drives the scene layer frame by frame and checks hook order, destruction, sibling order,
 * rectangle geometry, group layout and scene changes. The fixture puts one canvas into a fresh
 * player, the tests hang their objects on it, and the loop is shut down afterwards. Witness writes
 * a word for each hook it overrides into a journal shared by the whole file. TakeJournal returns
 * and empties it, so an expected string covers only what happened since the previous call, and
 * moving a Step across an expectation changes its meaning.
 */
#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "engine/core/Container.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/Group.h"
#include "engine/scene/Layout.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"
#include "tests/Player.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

std::string journal;

class Witness final : public Component {
 public:
  void OnCreate() override { Note("create"); }
  void OnEnable() override { Note("enable"); }
  void OnDisable() override { Note("disable"); }
  void OnStart() override { Note("start"); }
  void OnUpdate() override {
    Note("update");
    if (fails) throw std::runtime_error("A failure that a test makes");
  }
  void OnLateUpdate() override { Note("late"); }
  void OnRectChanged() override { Note("size"); }
  void OnFocus(bool has) override { Note(has ? "focus" : "blur"); }
  void OnPause(bool is) override { Note(is ? "pause" : "resume"); }
  // This hook has to run before the destroy token is stopped. In the reverse order the journal
  // would say "too late" and the expected strings would no longer match.
  void OnDestroy() override { Note(DestroyToken().stop_requested() ? "too late" : "destroy"); }

  Task<> Wait() {
    // Quiet turns the cancellation into a normal return, so "awake" is noted whether the delay
    // runs out or the component is destroyed. Without it the exception would leave the coroutine
    // first.
    co_await Quiet(Delay(60, DestroyToken()));
    Note("awake");
  }
  void Note(const char* what) { journal += std::string(what) + " "; }
  bool fails = false;
};

std::string TakeJournal() { return std::exchange(journal, {}); }

class SceneTests : public testing::Test {
 protected:
  SceneTests() {
    Player::Open();
    canvas = SceneObject::Create("Canvas");
    canvas->Add<Canvas>();
    TakeJournal();
  }
  ~SceneTests() override { Loop::Shutdown(); }

  // The result stays usable after the Ref is gone because the scene holds the object. The size is
  // a size delta: it equals the real size only while both anchors coincide, since anchors that lie
  // apart add their share of the parent.
  Rect& Make(Vector2 size, Ref<SceneObject> parent) {
    Rect& rect = SceneObject::Create("Box", parent)->GetRect();
    rect.SetSizeDelta(size);
    return rect;
  }

  Ref<SceneObject> canvas;
};

// Evaluates the expression once, and prints its source text because a failure would otherwise name
// only the local variable.
#define EXPECT_AT(actual, expectedX, expectedY)    \
  do {                                             \
    const Vector2 at = actual;                     \
    EXPECT_NEAR(at.x, expectedX, 0.01) << #actual; \
    EXPECT_NEAR(at.y, expectedY, 0.01) << #actual; \
  } while (false)

TEST_F(SceneTests, HooksFollowTheLifeOfAComponent) {
  const Ref<SceneObject> parent = SceneObject::Create("Parent", canvas);
  const Ref<SceneObject> object = SceneObject::Create("Object", parent);
  parent->SetActive(false);
  const Ref<Witness> witness = object->Add<Witness>();
  EXPECT_EQ(TakeJournal(), "create ");
  Loop::Step();
  // Under an inactive parent a component is created and told its size, but not enabled, started or
  // updated.
  EXPECT_EQ(TakeJournal(), "size ");

  parent->SetActive(true);
  EXPECT_EQ(TakeJournal(), "enable ");
  Loop::Step();
  EXPECT_EQ(TakeJournal(), "start update late ");
  witness->fails = true;  // and the frame goes on
  Loop::Step();
  EXPECT_EQ(TakeJournal(), "update late ");
  Player::SetFocus(false);
  Player::SetPaused(true);
  // Each Player call runs one frame after its hook, hence an update and a late note behind both
  // words. The failing flag is still set, so these updates throw too.
  EXPECT_EQ(TakeJournal(), "blur update late pause update late ");

  witness->SetEnabled(false);
  EXPECT_FALSE(witness->IsActive());
  Loop::Step();
  EXPECT_EQ(TakeJournal(), "disable ");
  witness->SetEnabled(true);
  parent->Destroy();
  EXPECT_EQ(TakeJournal(), "enable disable destroy ");
}

TEST_F(SceneTests, APauseThatIsOverBeforeItsFrameStopsNothing) {
  Input::PauseChanged(true);
  Input::PauseChanged(false);
  const Task<> frames = Frames(3);
  int waits = 0;
  // The callback stands in for waiting between frames. The limit of 20 waits makes a loop that
  // stays paused fail the expectation below instead of hanging.
  Loop::Run([&](double seconds) {
    std::this_thread::sleep_for(std::chrono::duration<double>(seconds));
    if (frames.IsFinished() || ++waits == 20) Loop::Quit();
  });
  EXPECT_TRUE(frames.IsFinished());
}

TEST_F(SceneTests, DestructionActsAtOnce) {
  const Ref<SceneObject> object = SceneObject::Create("Object", canvas);
  const Ref<Witness> witness = object->Add<Witness>();
  const Ref<Component> sameWitness = witness;
  Task<> task = witness->Wait();
  const int before = canvas->ChildCount();
  TakeJournal();

  object->Destroy();
  EXPECT_FALSE(object);
  EXPECT_FALSE(sameWitness);
  EXPECT_EQ(canvas->ChildCount(), before - 1);
  EXPECT_THROW(object->Name(), DeadReferenceException);
  EXPECT_THROW(witness->Owner(), DeadReferenceException);
  EXPECT_THROW(SceneObject::Create("Orphan", object), DeadReferenceException);

  // Destroy stops the token at once, but a delay notices that only during a frame, so "awake"
  // comes after "destroy".
  Loop::Step();
  Loop::Step();
  EXPECT_TRUE(task.IsFinished());  // it kept the component alive until here
  EXPECT_EQ(TakeJournal(), "disable destroy awake ");
}

// Each hook works against the destruction under way: one reactivates the owner, the other destroys
// it again and then tries to give it a new child. The parent and its child both do this, and the
// canvas must still end up empty.
TEST_F(SceneTests, WhatADyingObjectDoesIsSafe) {
  struct Clinging final : Component {
    void OnDisable() override { Owner().SetActive(true); }
    void OnDestroy() override {
      Owner().Destroy();
      SceneObject::Create("Late", Owner())->Add<Witness>();
    }
  };
  const Ref<SceneObject> object = SceneObject::Create("Object", canvas);
  SceneObject::Create("Child", object)->Add<Clinging>();
  object->Add<Clinging>();
  Loop::Step();
  object->Destroy();
  Loop::Step();
  EXPECT_FALSE(object);
  EXPECT_EQ(canvas->ChildCount(), 0);
}

TEST_F(SceneTests, SiblingsKeepTheirOrder) {
  for (const char* name : {"a", "b", "c", "d"}) SceneObject::Create(name, canvas);
  const auto order = [&] {
    std::string names;
    for (int i = 0; i < canvas->ChildCount(); ++i) names += canvas->Child(i).Name();
    return names;
  };
  canvas->Find("c")->SetFirst();
  EXPECT_EQ(order(), "cabd");
  canvas->Find("a")->SetLast();
  EXPECT_EQ(order(), "cbda");
  // The index counts places after the object has been taken out: "cbda" without a is "cbd", and a
  // at place 1 gives "cabd".
  canvas->Find("a")->SetSiblingIndex(1);
  EXPECT_EQ(order(), "cabd");
  canvas->Find("a")->SetParent(canvas->Find("b"), false);
  EXPECT_EQ(order(), "cbd");
  EXPECT_TRUE(canvas->Find("b/a"));
  // b would become a child of its own child, and such a cycle is refused.
  EXPECT_THROW(canvas->Find("b")->SetParent(canvas->Find("b/a"), false), std::invalid_argument);
}

TEST_F(SceneTests, AReservedStripStaysFreeButForWhatCoversTheWholeScreen) {
  Screen::SetSize({1080, 2340});
  Screen::ReserveStrip(170);
  const Ref<SceneObject> ad = SceneObject::Create("ad", SceneObject::Create("platform"));
  ad->Add<Canvas>();
  ad->Add<WholeScreen>();
  ad->Add<Image>()->SetCatchesTaps(true);
  EXPECT_AT(canvas->GetRect().Size(), 1080, 2170);
  EXPECT_AT(canvas->GetRect().WorldCorners()[0], 0, 170);
  EXPECT_AT(ad->GetRect().Size(), 1080, 2340);
  // The point lies inside the 170 high strip, where the canvas does not reach, so the single hit
  // is the ad.
  EXPECT_EQ(SceneTree::At({540, 85}).size(), 1) << "it can be tapped there, too";
  Screen::SetSize({1080, 1920});  // what is left is shorter than the reference, which still fits
  // Only 1920 - 170 = 1750 pixels of height are left for a reference of 1920, so the scale is 1750
  // / 1920 and the width grows to about 1185 units.
  EXPECT_AT(canvas->GetRect().Size(), 1080 * 1920 / 1750.0f, 1920);
  Screen::ReserveStrip(0);
  EXPECT_AT(canvas->GetRect().Size(), 1080, 1920);
}

TEST_F(SceneTests, RectanglesFollowTheirAnchors) {
  Screen::SetSize({540, 1170});  // half as wide as the reference, and taller
  EXPECT_AT(canvas->GetRect().Size(), 1080, 2340);

  Rect& panel = Make({-80, 200}, canvas);
  panel.SetAnchorMin({0, 1});
  panel.SetAnchorMax({1, 1});
  panel.SetPivot({0.5f, 1});
  panel.SetAnchoredPosition({0, -100});
  // The anchors span the full width, so the size is 1080 - 80 = 1000. The pivot is at the top
  // centre, 100 below the canvas top: (540, 2240) in units, halved to (270, 1120) on the screen.
  EXPECT_AT(panel.Size(), 1000, 200);
  EXPECT_AT(panel.WorldPosition(), 270, 1120);
  EXPECT_AT(panel.WorldCorners()[0], 20, 1020);

  Rect& corner = Make({50, 50}, panel.Owner());
  corner.SetAnchorMin({1, 0});
  corner.SetAnchorMax({1, 0});
  EXPECT_AT(corner.WorldPosition(), 520, 1020);
  EXPECT_AT(corner.OffsetMin(), -25, -25);
  // Moving the lower left offset by -100 widens the rectangle from 50 to 150 and leaves the upper
  // right offset alone.
  corner.SetOffsetMin({-125, -25});
  EXPECT_AT(corner.Size(), 150, 50);
  EXPECT_AT(corner.OffsetMax(), 25, 25);

  panel.SetLocalScale({2, 2});
  panel.SetLocalRotation(90);
  EXPECT_AT(corner.WorldScale(), 1, 1);
  EXPECT_AT(corner.ToLocal(corner.ToWorld({7, 9})), 7, 9);
  // A quarter turn takes (0, -100) to (100, 0). The panel's scale of 2 and the canvas's 0.5 cancel
  // out, so this adds 100 to x = 270.
  EXPECT_AT(panel.ToWorld({0, -100}), 370, 1120);

  panel.SetLocalScale({0, 1});  // nothing can be seen, and nothing breaks
  EXPECT_AT(panel.ToLocal({5, 5}), 0, 0);
  EXPECT_FALSE(panel.Contains({5, 5}));
}

TEST_F(SceneTests, ANewParentKeepsThePlaceOnTheScreenOrTheLocalOne) {
  Rect& from = Make({100, 100}, canvas);
  from.SetAnchoredPosition({200, 100});
  from.SetLocalScale({2, 2});
  Rect& to = Make({400, 400}, canvas);
  to.SetLocalRotation(90);
  to.SetLocalScale({0.5f, 0.5f});
  Rect& moved = Make({10, 10}, from.Owner());
  moved.SetAnchoredPosition({5, 0});
  const Vector2 place = moved.WorldPosition();

  moved.Owner().SetParent(to.Owner(), true);
  EXPECT_AT(moved.WorldPosition(), place.x, place.y);
  EXPECT_AT(moved.WorldScale(), 2, 2);
  EXPECT_NEAR(moved.WorldRotation(), 0, 0.01);

  moved.Owner().SetParent(from.Owner(), false);
  // Keeping the world scale of 2 under a parent scaled by 0.5 had made the local scale 4, and this
  // move keeps the local value.
  EXPECT_AT(moved.LocalScale(), 4, 4);

  // Half turns about x and y together equal a half turn about z: 180 + 195 = 375, which is 15.
  moved.SetWorldEuler(180, 180, 195);
  EXPECT_NEAR(moved.WorldRotation(), 15, 0.01);
}

TEST_F(SceneTests, GroupsPlaceTheirChildren) {
  const Ref<SceneObject> column = SceneObject::Create("Column", canvas);
  const Ref<VerticalGroup> outer = column->Add<VerticalGroup>();
  outer->SetFit(true, true);
  outer->SetPadding({10, 20, 30, 40});
  outer->SetAlign(Align::Left, VerticalAlign::Top);
  const Ref<SceneObject> row = SceneObject::Create("Row", column);
  const Ref<HorizontalGroup> inner = row->Add<HorizontalGroup>();
  inner->SetFit(true, true);
  inner->SetSpacing(5);
  Rect &a = Make({100, 50}, row), &b = Make({100, 30}, row), &c = Make({50, 50}, column);
  Rect& background = Make({}, column);
  background.SetAnchorMin({0, 0});
  background.SetAnchorMax({1, 1});
  background.SetSizeDelta({});

  Layout::Now();
  // The row is 100 + 5 + 100 = 205 wide and 50 high. The padding runs left, top, right, bottom, so
  // the column is 205 + 10 + 30 = 245 by 50 + 50 + 20 + 40 = 160.
  EXPECT_AT(column->GetRect().Size(), 245, 160);
  EXPECT_AT(c.BoundsIn(column->GetRect()).min, -112.5, -40);
  EXPECT_AT(b.BoundsIn(row->GetRect()).min, 2.5, -15);

  Make({0, 50}, row).Owner().SetFirst();
  Loop::Step();
  EXPECT_AT(column->GetRect().Size(), 245, 160);  // what has no width takes no spacing
  a.Owner().SetActive(false);
  Loop::Step();
  // The row shrinks to b's 100, giving 100 + 40 = 140. Its height stays 50 because of the child
  // without width.
  EXPECT_AT(column->GetRect().Size(), 140, 160);
  EXPECT_AT(background.BoundsIn(column->GetRect()).Size(), 140, 160);

  // Something moved by hand stays there until the group changes or is asked to tidy up.
  b.SetAnchoredPosition({0, 500});
  Loop::Step();
  EXPECT_AT(b.AnchoredPosition(), 0, 500);
  Layout::Now(column->GetRect());
  EXPECT_AT(b.BoundsIn(row->GetRect()).Center(), 0, 0);
}

TEST_F(SceneTests, ANewSceneReplacesAllButWhatIsKept) {
  const TestFolder folder;
  Files::Write(folder + "/templates/Scenes/Second.xml", "<Canvas><Rect name='inside'/></Canvas>");
  Assets::AddFolder(folder);
  const Ref<SceneObject> kept = SceneObject::Create("Kept", canvas);
  kept->Keep();
  Container container;

  // A load that fails must leave the old scene standing, and a load that succeeds replaces it only
  // in the next step.
  EXPECT_THROW(Scenes::Load("Missing", container), ContentException);
  EXPECT_TRUE(canvas);
  Task<> loading = Scenes::LoadAsync("Second", container);
  EXPECT_TRUE(canvas);
  Loop::Step();
  EXPECT_TRUE(loading.IsFinished());
  EXPECT_FALSE(canvas);
  EXPECT_TRUE(kept);
  EXPECT_EQ(Scenes::Current(), "Second");
  EXPECT_TRUE(Player::Find("Canvas/inside").Parent());
  Assets::RemoveFolder(folder);
}

}  // namespace
}  // namespace engine
