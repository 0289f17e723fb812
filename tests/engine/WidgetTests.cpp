/*
 * Drives widgets the way a player does and checks what they report. Show wraps a piece of XML in a
 * Canvas, instantiates it and runs one frame; the tests then press, drag or write through Player
 * or Input and look at journals filled by subscriptions. Input takes effect when the loop steps,
 * so raw Input calls are followed by a step or a run. Positions are in a screen of 1080 by 1920
 * with its centre at (540, 960) and y rising upwards, which the figures in the tests rely on.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/core/Container.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/Group.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Effect.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Pointer.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"
#include "engine/widgets/TextInput.h"
#include "engine/widgets/Toggle.h"
#include "tests/Player.h"

namespace engine {
namespace {

class WidgetTests : public testing::Test {
 protected:
  WidgetTests() { Player::Open(); }
  // Runs before container is destroyed, so the loop is shut down while the container still exists.
  ~WidgetTests() override { Loop::Shutdown(); }

  void Show(const std::string& content) {
    const std::string xml = "<Canvas>" + content + "</Canvas>";
    Template::Parse(xml, "test.xml")->Instantiate(container);
    Loop::Step();
  }
  template <class T>
  static T& Get(std::string_view path) {
    // The result is dereferenced at once, so the path must lead to an object that has this
    // component.
    return *Player::Find(path).Get<T>();
  }

  Container container;
};

TEST_F(WidgetTests, AClickNeedsPressAndReleaseOverTheSameTopmostWidget) {
  Show(R"(
    <Button name="below" size="400 400"/>
    <Image name="shade" fill="parent"/>
    <Button name="above" size="100 100" x="300"><Image name="icon" fill="parent" catchesTaps="true"/></Button>)");
  std::string journal;
  const Subscription below = Get<Button>("below").Clicked.Subscribe([&] { journal += "below "; });
  const Subscription above = Get<Button>("above").Clicked.Subscribe([&] { journal += "above "; });
  const auto clicks = [&](const char* path) {
    journal.clear();
    Player::Click(path);
    return journal;
  };
  EXPECT_EQ(clicks("below"), "below ");
  EXPECT_EQ(clicks("icon"), "above ");

  Get<Image>("shade").SetCatchesTaps(true);
  EXPECT_EQ(clicks("below"), "");
  EXPECT_EQ(clicks("icon"), "above ");
  // The pointer still rests on the icon at x 840. The icon, its button and the shade are there,
  // while the lower button ends at 740.
  EXPECT_EQ(Pointer::WidgetsUnder().size(), 3u);
  Player::Find("shade").Add<CanvasGroup>()->SetInteractable(false);  // still in the way
  EXPECT_EQ(clicks("below"), "");
  Player::Find("shade").SetActive(false);

  // Pressed over one button and released over the other, so neither is clicked.
  Player::Drag({540, 960}, {840, 960});
  EXPECT_EQ(journal, "");

  Button& button = Get<Button>("below");
  Task<> next = button.NextClick();
  button.SetInteractable(false);
  EXPECT_EQ(clicks("below"), "");
  // A click from code works on a disabled button too, and it finishes the wait that began before.
  button.Click();
  EXPECT_EQ(journal, "below ");
  EXPECT_TRUE(next.IsFinished());
  button.SetInteractable(true);
  Player::Find("Canvas").Add<CanvasGroup>()->SetInteractable(false);
  EXPECT_EQ(clicks("below"), "");
}

TEST_F(WidgetTests, APressIsSeenAFrameBeforeItsClick) {
  Show("<Button size='100 100'/>");
  std::string journal;
  const Subscription clicked = Get<Button>("Button").Clicked.Subscribe([&] { journal += "click "; });
  // Press and release arrive in the same frame. The press still gets a frame of its own and the
  // click comes in the next, so code that asks for Pressed once a frame sees even a quick tap.
  Input::PointerDown({540, 960});
  Input::PointerUp({540, 960});
  Loop::Step();
  EXPECT_TRUE(Pointer::Pressed());
  EXPECT_EQ(journal, "");
  EXPECT_EQ(Get<Button>("Button").State(), LookState::Pressed);
  Loop::Step();
  EXPECT_FALSE(Pointer::Pressed() || Pointer::IsDown());
  EXPECT_EQ(journal, "click ");
  EXPECT_EQ(Get<Button>("Button").State(), LookState::Normal);
}

TEST_F(WidgetTests, AHandlerMayDestroyItsButton) {
  Show("<Button size='100 100'/>");
  const Ref<Button> button = Get<Button>("Button");
  // The handler holds a Ref, which turns false once the button is gone. The wait for the same
  // click has to finish all the same.
  const Subscription clicked = button->Clicked.Subscribe([button] { button->Owner().Destroy(); });
  Task<> next = button->NextClick();
  Player::Click("Button");
  EXPECT_FALSE(button);
  EXPECT_TRUE(next.IsFinished());
}

TEST_F(WidgetTests, OfAGroupExactlyOneToggleIsOn) {
  Show(R"(
    <Rect><ToggleGroup/>
      <Toggle name="a" x="-200" size="100 100"/><Toggle name="b" size="100 100"/><Toggle name="c" isOn="true"/>
    </Rect>
    <Toggle name="alone" y="-300" size="100 100"/>)");
  std::string journal;
  std::vector<Subscription> subscriptions;
  for (const std::string name : {"a", "b", "c", "alone"})
    subscriptions.push_back(
        Get<Toggle>(name).Changed.Subscribe([&journal, name](bool isOn) { journal += name + (isOn ? "+ " : "- "); }));
  // Hands over the journal and empties it, so each check sees what happened since the last one.
  const auto take = [&] { return std::exchange(journal, {}); };

  Player::Click("a");
  EXPECT_EQ(take(), "c- a+ ");
  // The toggle that is on in a group can't be switched off, neither by a tap nor by Set, and
  // nothing is reported.
  Player::Click("a");
  Get<Toggle>("a").Set(false);
  EXPECT_EQ(take(), "");
  EXPECT_TRUE(Get<Toggle>("a").IsOn());
  // Quiet silences the toggle that goes off as well, not just the one that was set.
  Get<Toggle>("b").SetQuiet(true);
  EXPECT_EQ(take(), "");
  EXPECT_FALSE(Get<Toggle>("a").IsOn());

  Player::Click("alone");
  Get<Toggle>("alone").Set(true);
  Player::Click("alone");
  EXPECT_EQ(take(), "alone+ alone- ");
}

TEST_F(WidgetTests, TheActivatedInputTakesWhatThePlayerWrites) {
  Show(R"(
    <TextInput name="nick" size="600 100" limit="5"><Text name="label" fill="parent"/></TextInput>
    <Button name="save" y="300" size="100 100"/>)");
  TextInput& input = Get<TextInput>("nick");
  std::string journal;
  const Subscription changed = input.Changed.Subscribe([&](const std::string& text) {
    journal += text + " ";
    // This raises Changed again from within. The journal has the first text by then, and the new
    // one doesn't meet the condition, so it ends there.
    if (text == "Zoë") input.SetText("Zoe");  // as a view does that replaces letters
  });
  Player::Write("unheard");
  Player::Click("nick");
  EXPECT_TRUE(Input::WantsText());
  Player::Write("Zo");
  Player::Write("ë");
  EXPECT_EQ(journal, "Zo Zoë Zoe ");
  // Three of the five places are taken, so two letters fit. The limit counts letters and not
  // bytes, as each of these two takes two bytes in UTF-8.
  Player::Write("їй\nabc");
  EXPECT_EQ(input.GetText(), "Zoeїй");
  EXPECT_EQ(input.Label().GetText(), "Zoeїй");
  Input::KeyPressed(Input::Key::Erase);
  Player::Click("save");
  EXPECT_EQ(input.GetText(), "Zoeї");
  EXPECT_FALSE(Input::WantsText());
  input.SetInteractable(false);
  Player::Click("nick");
  EXPECT_FALSE(input.IsActivated());
}

// The content is 500 + 500 + 200 = 1200 high in a viewport of 600, so 600 are hidden and the
// handle gets half of the bar, 300. Position 1 is the top and 0 the bottom.
constexpr char kList[] = R"(
  <ScrollView size="400 600">
    <Rect name="viewport" fill="parent" pivot="0.5 1">
      <VerticalGroup name="content" fill="width" anchorMin="0 1" anchorMax="1 1" pivot="0.5 1" fitHeight="true">
        <Button size="400 500"/><Button name="second" size="400 500"/><Button size="400 200"/>
      </VerticalGroup>
    </Rect>
    <Rect name="bar" anchor="right" size="10 600"><Rect name="handle"/></Rect>
  </ScrollView>)";

TEST_F(WidgetTests, AScrollViewIsDraggedThrownAndSet) {
  Show(kList);
  ScrollView& list = Get<ScrollView>("ScrollView");
  int clicks = 0, changes = 0;
  const Subscription clicked = Get<Button>("second").Clicked.Subscribe([&] { ++clicks; });
  const Subscription changed = list.Changed.Subscribe([&](Vector2) { ++changes; });
  EXPECT_EQ(list.Position().y, 1);
  EXPECT_NEAR(list.Handle()->Size().y, 300, 0.1f);

  Input::PointerDown({540, 700});
  // Moves 150 of the 600 hidden units, which takes the position from 1 to 0.75.
  Input::PointerMoved({540, 850});
  Loop::RunFor(0.5);
  Input::PointerUp({540, 850});
  Loop::Step();
  EXPECT_NEAR(list.Position().y, 0.75f, 0.001f);  // the finger rested, so nothing is thrown
  EXPECT_EQ(clicks, 0);
  EXPECT_EQ(changes, 1);

  Player::Drag({540, 700}, {540, 730});
  EXPECT_GT(list.Velocity().y, 0);
  EXPECT_TRUE(Loop::RunUntil([&] { return list.Velocity() == Vector2(); }, 5));
  // The drag alone moves 30 of 600 and ends at 0.70; what goes beyond that is the throw.
  EXPECT_LT(list.Position().y, 0.68f);

  // Longer than all that is hidden, so the list has to stop exactly at its end.
  Player::Drag({540, 700}, {540, 1600});
  EXPECT_EQ(list.Position().y, 0);
  list.SetPosition({0, 0.5f});
  EXPECT_NEAR(list.Position().y, 0.5f, 0.001f);
  EXPECT_NEAR(list.Content()->AnchoredPosition().y, 300, 0.1f);
  Input::Wheel({540, 960}, {0, 1});
  Loop::Step();
  EXPECT_GT(list.Position().y, 0.5f);
  // A disabled list ignores the finger but still obeys SetPosition.
  list.SetEnabled(false);
  list.SetPosition({0, 1});
  Player::Drag({540, 700}, {540, 850});
  EXPECT_EQ(list.Position().y, 1);

  // What the viewport hides can't be tapped.
  Player::Press({540, 640});
  EXPECT_EQ(clicks, 0);
  // At the top of the list the second button reaches from 760 down to 260 and the viewport ends at
  // 660, so 640 is on the button but cut off, and 700 is in view.
  Player::Press({540, 700});
  EXPECT_EQ(clicks, 1);

  // As long as the viewport, but for rounding.
  list.SetEnabled(true);
  list.Content()->Owner().Child(0).SetActive(false);
  // 400.01 + 200 exceeds the viewport by 0.01, which must not bring up the bar.
  Get<Rect>("second").SetSize({400, 400.01f});
  Loop::Step();
  EXPECT_FALSE(Player::IsThere("bar"));
}

TEST_F(WidgetTests, ANearerReceiverKeepsADragOrHandsItOn) {
  // Sits nearer to the finger than the list. While next is empty it swallows the drag; once set,
  // it passes on all three calls, so the list sees a complete drag.
  struct Blocker final : Component, IDragReceiver {
    void OnBeginDrag(const Drag& drag) override {
      if (next) next->OnBeginDrag(drag);
    }
    void OnDrag(const Drag& drag) override {
      if (next) next->OnDrag(drag);
    }
    void OnEndDrag(const Drag& drag) override {
      if (next) next->OnEndDrag(drag);
    }
    Ref<ScrollView> next;
  };
  Show(kList);
  ScrollView& list = Get<ScrollView>("ScrollView");
  const Ref<Blocker> blocker = Player::Find("second").Add<Blocker>();
  Player::Drag({540, 700}, {540, 750});
  EXPECT_EQ(list.Position().y, 1);
  blocker->next = list;
  Player::Drag({540, 700}, {540, 750});
  EXPECT_LT(list.Position().y, 1);
}

TEST_F(WidgetTests, DrawingHappensOnlyAfterAChange) {
  Show(R"(
    <Image name="image" look="card" size="100 100"><Effect seconds="0.1"/></Image>
    <Slider name="slider" look="track" bar="bar" max="4" value="1"/>
    <Text name="text" text="a" size="400 100"/>
    <Button name="hidden" look="primary" active="false"/>)");
  // The order matters: a "same" case repeats what the case before it left, and the image is
  // destroyed last because earlier cases use it. The maximum of 4 turns both 9 and 5 into 4, so
  // the second of them changes nothing.
  const std::pair<const char*, std::function<void()>> cases[] = {
      {"nothing", [] {}},
      {"moved",
       [] {
         Player::Find("text").GetRect().SetAnchoredPosition({1, 0});
       }},
      {"same place",
       [] {
         Player::Find("text").GetRect().SetAnchoredPosition({1, 0});
       }},
      {"text", [] { Get<Text>("text").SetText("b"); }},
      {"same text", [] { Get<Text>("text").SetText("b"); }},
      {"value", [] { Get<Slider>("slider").SetValue(9); }},
      {"same value", [] { Get<Slider>("slider").SetValue(5); }},
      {"order", [] { Player::Find("image").SetLast(); }},
      {"effect", [] { Get<Effect>("image").Play(); }},
      {"removed", [] { Player::Find("image").Destroy(); }},
  };
  Painter painter;
  for (const auto& [name, change] : cases) {
    // Drawing first settles what is still open, so the answer below speaks of this one change.
    painter.Begin(1080, 1920, {});
    SceneTree::Draw(painter);
    painter.Finish();
    change();
    Loop::Step();
    const bool isSame = std::string_view(name).starts_with("same") || std::string_view(name) == "nothing";
    EXPECT_EQ(SceneTree::NeedsDrawing(), !isSame) << name;
  }
  EXPECT_EQ(Get<Slider>("slider").Value(), 4);
}

TEST_F(WidgetTests, LayersAreDrawnInTheirOrder) {
  Show(R"(
    <Image name="row" look="mistake" size="200 200" catchesTaps="true"/>
    <Image name="shade" look="dim" fill="parent" catchesTaps="true"/>)");
  const auto topmost = [] { return Pointer::WidgetsUnder().at(0)->Name(); };
  Player::Press({540, 960});
  EXPECT_EQ(topmost(), "shade");
  const Ref<DrawLayer> layer = Player::Find("row").Add<DrawLayer>();
  layer->SetSortingOrder(1000);
  EXPECT_EQ(topmost(), "row");
  layer->SetEnabled(false);
  EXPECT_EQ(topmost(), "shade");
  // Enabled again, so that it is the destruction that changes the order.
  layer->SetEnabled(true);
  layer->Destroy();
  EXPECT_EQ(topmost(), "shade");
}

TEST_F(WidgetTests, ATextGrowsItsBubble) {
  Show(R"(
    <VerticalGroup name="bubble" width="500" padding="40" fitHeight="true">
      <Text name="text" width="420" fitHeight="true" text="Short"/>
    </VerticalGroup>)");
  const Rect& bubble = Player::Find("bubble").GetRect();
  const float before = bubble.Size().y;
  Get<Text>("text").SetText("A much longer text that needs more than one line");
  Loop::Step();
  EXPECT_GT(bubble.Size().y, before * 1.4f);
  EXPECT_EQ(bubble.Size().y, Player::Find("text").GetRect().Size().y + 80);

  Get<Text>("text").SetText("<link=https://a.b>Rules</link>");
  Loop::Step();
  EXPECT_EQ(Get<Text>("text").LinkAt({540, 960}), "https://a.b");
  // Inside the text's box, which starts at 330, but to the left of the short word.
  EXPECT_EQ(Get<Text>("text").LinkAt({340, 960}), "");
}

}  // namespace
}  // namespace engine
