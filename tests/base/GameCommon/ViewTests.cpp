#include <gmock/gmock.h>

#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/scene/Layout.h"
#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/base/GameCommon/Infrastructure/SafeZoneFitter.h"
#include "game/base/GameCommon/Infrastructure/ScrollToItemExtensions.h"
#include "game/base/GameCommon/Infrastructure/TooltipView.h"
#include "game/base/GameCommon/Infrastructure/UIAutoScaler.h"
#include "tests/Player.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

using engine::Area;
using engine::Player;
using engine::Rect;
using engine::Vector2;

class Views : public testing::Test {
 protected:
  Views() { Player::Open(); }
  ~Views() override {
    for (const auto& root : engine::Scenes::Roots()) root->Destroy();
    engine::Screen::SetSafeArea(std::nullopt);
    Loop::Shutdown();
  }
  void Show(const std::string& content) {
    engine::Template::Parse("<Canvas>" + content + "</Canvas>", "test.xml")->Instantiate(container);
    Loop::Step();
  }
  template <class T = Rect>
  T& Get(const std::string& name) {
    return *Player::Find(name).Get<T>();
  }
  engine::Container container;
};

constexpr char kTooltip[] = R"(
<Rect name="bounds" size="800 600"/>
<TooltipView name="tip" size="300 200" offset="20" fitSize="true" tailSize="40" %s>
  <Image name="tailTop" anchor="top" size="40 20"/><Image name="tailBot" anchor="bottom" size="40 20"/>
  <Image name="tailLeft" anchor="left" size="20 40"/><Image name="tailRight" anchor="right" size="20 40"/>
</TooltipView>)";

std::string Tooltip(const std::string& attributes) {
  std::string text = kTooltip;
  return text.replace(text.find("%s"), 2, attributes);
}

TEST_F(Views, ATooltipStaysInsideItsBoundsAtEveryCorner) {
  for (const char* const align : {"Horizontal", "Vertical"}) {
    Show(Tooltip("tapToHide='false' useShowDuration='false' alignType='" + std::string(align) + "'"));
    Rect& bounds = Get("bounds");
    for (const Vector2 corner : bounds.WorldCorners()) {
      Get<TooltipView>("tip").Initialize(corner, bounds);
      Loop::Step();
      const Area tip = Get("tip").BoundsIn(bounds), inside = bounds.Bounds();
      EXPECT_GE(tip.min.x, inside.min.x - 0.01f);
      EXPECT_GE(tip.min.y, inside.min.y - 0.01f);
      EXPECT_LE(tip.max.x, inside.max.x + 0.01f);
      EXPECT_LE(tip.max.y, inside.max.y + 0.01f);
    }
    for (const auto& root : engine::Scenes::Roots()) root->Destroy();
  }
}

TEST_F(Views, ATooltipStandsBesideItsPointWithATailTowardsIt) {
  Show(Tooltip("tapToHide='false' showDuration='1'"));
  Rect& bounds = Get("bounds");
  Get<TooltipView>("tip").Initialize(bounds.ToWorld({0, 0}), bounds);
  EXPECT_EQ(Get("tip").LocalPosition(), Vector2(170, 0));  // right of the middle
  EXPECT_TRUE(Player::Find("tip").Find("tailLeft")->ActiveSelf());
  Get<TooltipView>("tip").Initialize(bounds.ToWorld({200, 280}), bounds);
  EXPECT_EQ(Get("tip").LocalPosition(), Vector2(30, 200));
  EXPECT_FALSE(Player::Find("tip").Find("tailLeft")->ActiveSelf());
  EXPECT_EQ(Get("tailRight").AnchoredPosition().y, 80);  // towards the point, and clear of the corner
  Loop::RunFor(0.9);
  Player::Find("tip");
  Loop::RunFor(0.2);
  EXPECT_THROW(Player::Find("tip"), std::invalid_argument);
}

TEST_F(Views, ATooltipHidesAtTheNextPress) {
  Show(Tooltip("useShowDuration='false'"));
  Get<TooltipView>("tip").Initialize({0, 0}, Get("bounds"));
  Loop::RunFor(5);
  Player::Find("tip");
  Player::Press({1, 1});
  EXPECT_THROW(Player::Find("tip"), std::invalid_argument);
}

TEST_F(Views, AnInteractiveHintTellsOfTheFirstPressOnly) {
  const engine::TestFolder folder;
  engine::Files::Write(folder + "/animations/hint.xml", R"(
<Controller><State name="Hidden" on="!Show"/><State name="Shown" on="Show"/></Controller>)");
  engine::Assets::AddFolder(folder);
  Show(R"(<InteractiveHintView name="hint"><Animator name="hintAnimator" controller="hint"/>
      <Text name="hintText" look="body"/></InteractiveHintView>)");
  InteractiveHintView& hint = Get<InteractiveHintView>("hint");
  int presses = 0;
  const auto subscription = hint.HintInteracted.Subscribe([&] { ++presses; });
  Player::Press({1, 1});
  hint.ShowHint();
  const Task<bool> first = engine::Quiet(hint.WaitForInteractionAsync());
  const Task<> second = hint.WaitForInteractionAsync();
  EXPECT_TRUE(first.IsFinished());
  EXPECT_FALSE(second.IsFinished());
  Player::Press({1, 1});
  Player::Press({1, 1});
  EXPECT_TRUE(second.IsFinished());
  EXPECT_EQ(presses, 1);
  hint.ShowHint();
  hint.HideHint();
  Player::Press({1, 1});
  EXPECT_EQ(presses, 1);
  engine::Assets::RemoveFolder(folder);
}

TEST_F(Views, FollowTheSafeAreaAndLeaveRoomForABanner) {
  engine::Screen::SetSafeArea(Area{{0, 96}, {1080, 1824}});
  Show(R"(<Rect name="safe" fill="parent"><SafeZoneFitter/></Rect>
          <Rect name="banner" fill="parent"><ExtendedSafeZoneFitter/></Rect>)");
  EXPECT_EQ(Get("safe").AnchorMin(), Vector2(0, 0.05f));
  EXPECT_EQ(Get("safe").AnchorMax(), Vector2(1, 0.95f));
  Get<ExtendedSafeZoneFitter>("banner").Initialize(false);
  EXPECT_FLOAT_EQ(Get("banner").AnchorMin().y, 266.f / 1920);
  Get<ExtendedSafeZoneFitter>("banner").Initialize(true);
  EXPECT_FLOAT_EQ(Get("banner").AnchorMax().y, 1654.f / 1920);
}

TEST_F(Views, ScaleWithTheirReference) {
  const std::pair<const char*, Vector2> cases[] = {
      {"", {0.5f, 0.25f}},
      {"scaleType='Min'", {0.25f, 0.25f}},
      {"scaleType='Max' scaleFactor='3'", {1.5f, 1.5f}},
      {"useMaxScale='true' maxScale='0.4 0.4'", {0.4f, 0.25f}},
      {"useMinScale='true' minScale='0.8 0.8' useMaxScale='true' maxScale='0.6 0.6'", {0.8f, 0.8f}}};
  for (const auto& [attributes, scale] : cases) {
    Show(
        "<Rect name='reference' size='540 480'/><Rect name='scaled'><UIAutoScaler originalSizeDelta='1080 1920' "
        "originalRectTransform='reference' " +
        std::string(attributes) + "/></Rect>");
    EXPECT_EQ(Get("scaled").LocalScale(), scale) << attributes;
    for (const auto& root : engine::Scenes::Roots()) root->Destroy();
  }
}

// Ten items of 100 units each in a window of 300.
std::string Scroll(bool isVertical) {
  std::string items;
  for (int i = 0; i < 10; ++i) items += "<Rect name='item" + std::to_string(i) + "' size='100 100'/>";
  const std::string group = isVertical ? "VerticalGroup" : "HorizontalGroup";
  const std::string flags = isVertical ? "" : " horizontal='true' vertical='false'";
  return "<ScrollView name='scroll' size='300 300'" + flags + "><Rect name='viewport' fill='parent' pivot='0.5 1'><" +
         group + " name='content' anchor='top left' fitWidth='true' fitHeight='true'>" + items + "</" + group +
         "></Rect></ScrollView>";
}

TEST_F(Views, ScrollNoFurtherThanItTakesToShowAnItem) {
  Show(Scroll(true));
  auto& scroll = Get<engine::ScrollView>("scroll");
  const auto topOf = [&](const std::string& item) { return Get(item).BoundsIn(*scroll.Viewport()).max.y; };
  const auto scrollTo = [&](const std::string& item, float seconds, float offset) {
    return DoVerticalScrollingToClosestElementDirection(scroll, Get(item), seconds, offset);
  };
  EXPECT_TRUE(scrollTo("item1", 1, 0).IsFinished());
  EXPECT_FLOAT_EQ(topOf("item0"), 0);
  scrollTo("item5", 0, 30).Forget();
  EXPECT_FLOAT_EQ(topOf("item5"), -170);  // its lower edge is 30 above that of the window
  const Task<> scrolling = scrollTo("item2", 0.5f, 0);
  Loop::RunFor(0.2);
  EXPECT_FALSE(scrolling.IsFinished());
  Loop::RunFor(0.4);
  EXPECT_TRUE(scrolling.IsFinished());
  EXPECT_NEAR(topOf("item2"), 0, 0.1);
  ScrollToTop(scroll);
  EXPECT_NEAR(topOf("item0"), 0, 0.1);
}

TEST_F(Views, ScrollSidewaysToTheMiddle) {
  Show(Scroll(false));
  auto& scroll = Get<engine::ScrollView>("scroll");
  const auto middleOf = [&](const std::string& item) { return Get(item).BoundsIn(*scroll.Viewport()).Center().x; };
  ScrollToWidgetHorizontalSmooth(scroll, Get("item5")).Forget();
  Loop::RunFor(0.5);
  EXPECT_NEAR(middleOf("item5"), 0, 0.1);
  ScrollToWidgetHorizontalSmooth(scroll, Get("item0")).Forget();
  Loop::RunFor(0.5);
  EXPECT_NEAR(middleOf("item0"), -100, 0.1);
}

}  // namespace
}  // namespace game
