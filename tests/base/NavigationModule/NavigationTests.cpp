#include <gtest/gtest.h>

#include "engine/core/Loop.h"
#include "game/base/NavigationModule/Feature/Navigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "tests/Results.h"

namespace game {
namespace {

using engine::Keep;
using engine::Loop;
using engine::Task;

struct Screen final : NavigationRoutePresenter {
  Task<> AfterInit() override {
    const float seconds = GetRouteParameter<float>("seconds");
    if (seconds > 0) co_await engine::Delay(seconds);
    if (GetRouteParameter<bool>("fails")) throw std::runtime_error("no view");
    if (GetRouteParameter<bool>("isCancelled")) throw engine::OperationCanceledException();
    live[Route().Path()] = this;
  }
  Task<> OnClose() override {
    live.erase(Route().Path());
    return engine::CompletedTask();
  }
  using NavigationRoutePresenter::Close;
  static inline std::map<std::string, Screen*> live;
};

class NavigationTest : public testing::Test {
 protected:
  NavigationTest() {
    Screen::live.clear();
    for (const Route& route : {kA, kB, kC, kScene}) {
      BindRoute<Screen>(container, route, [](engine::Container& asker) -> engine::Container& { return asker; });
    }
    container.Bind<Screen>().AsTransient();
  }
  ~NavigationTest() override { Loop::Shutdown(); }

  std::string Live() const {
    std::string names;
    for (const auto& [name, screen] : Screen::live) names += name;
    return names;
  }

  const Route kA = Route::Popup("A"), kB = Route::Popup("B"), kC = Route::Popup("C"), kScene = Route::Scene("S");
  engine::Container container;
  const std::shared_ptr<Navigation> owned = container.Create<Navigation>();
  Navigation& navigation = *owned;
};

TEST_F(NavigationTest, ASceneClosesAllPopupsButTheMarkedOnes) {
  navigation.Navigate(kA).Forget();
  navigation.Navigate(kB, {}, true, PopupLayer::Top, true).Forget();
  navigation.Navigate(kC).Forget();
  EXPECT_EQ(Live(), "ABC");
  EXPECT_EQ(navigation.GetPreviousWindow(), "B");

  EXPECT_TRUE(navigation.TryToClose(kA));
  EXPECT_EQ(Live(), "BC");
  navigation.Navigate(kScene).Forget();
  EXPECT_EQ(Live(), "B");
  Loop::RunFor(0.1);
  EXPECT_EQ(Live(), "BS");
  EXPECT_EQ(navigation.GetCurrentWindow(), kScene);
}

TEST_F(NavigationTest, AnOpenRouteIsNotOpenedTwiceAndItsWaitersShareTheResponse) {
  int opened = 0;
  const auto subscription = navigation.OnOpenWindowHandler().Subscribe([&](const Route&) { ++opened; });
  std::optional<int> answer, joined, defaulted;
  Keep(navigation.NavigateToAndWaitForClose<int>(kA), answer).Forget();
  Keep(navigation.NavigateToAndWaitForClose<int>(kA), joined).Forget();
  EXPECT_EQ(opened, 1);
  EXPECT_FALSE(answer || joined);
  Screen::live["A"]->Close(5);
  EXPECT_EQ(answer, 5);
  EXPECT_EQ(joined, 5);
  EXPECT_FALSE(navigation.TryToClose(kA));

  Keep(navigation.NavigateToAndWaitForClose<int>(kA), defaulted).Forget();
  Screen::live["A"]->Close(std::any());
  EXPECT_EQ(defaulted, 0);
}

TEST_F(NavigationTest, AScreenThatFailsToOpenCanBeOpenedAgain) {
  std::optional<int> answer;
  Keep(navigation.NavigateToAndWaitForClose<int>(kA, {{{"fails", true}}}), answer).Forget();
  EXPECT_EQ(answer, 0);
  navigation.Navigate(kA).Forget();
  EXPECT_EQ(Live(), "A");
  navigation.Navigate(Route::Popup("unbound")).Forget();
  EXPECT_EQ(navigation.GetCurrentWindow(), kA);
}

TEST_F(NavigationTest, NobodyWaitsForAScreenThatNeverOpens) {
  for (const char* const end : {"fails", "isCancelled"}) {
    std::optional<int> joined;
    navigation.Navigate(kA, {{"seconds", 1.0f}, {end, true}}).Forget();
    Keep(navigation.NavigateToAndWaitForClose<int>(kA), joined).Forget();
    Loop::RunFor(0.5);
    EXPECT_EQ(joined, std::nullopt);
    Loop::RunFor(1);
    EXPECT_EQ(joined, 0) << end;
  }
}

TEST_F(NavigationTest, CancellingTheWaiterClosesItsScreenWhereAsked) {
  engine::CancellationTokenSource first, second;
  navigation.NavigateToAndWaitForClose(kA, {}, first.get_token()).Forget();
  NavigateAndAutoCloseOnCancel(navigation, kB, {}, second.get_token()).Forget();
  first.request_stop();
  second.request_stop();
  EXPECT_EQ(Live(), "A");
}

TEST_F(NavigationTest, AScreenClosedWhileItOpensLeavesNoTrace) {
  navigation.Navigate(kA, {{"seconds", 1.0f}}).Forget();
  navigation.TryToClose(kA);
  Loop::RunFor(2);
  EXPECT_EQ(navigation.GetCurrentWindow(), std::nullopt);
  navigation.Navigate(kScene).Forget();
  Loop::RunFor(0.1);
  EXPECT_TRUE(Screen::live.contains("S"));
}

TEST(Routes, AreEqualByPathAndKind) {
  EXPECT_EQ(Route::Popup("Win Popup"), NavigationRoutes::WinPopup);
  EXPECT_NE(Route::Scene("Win Popup"), NavigationRoutes::WinPopup);
  EXPECT_EQ(NavigationRoutes::TournamentMainPopup.ToString(), "[Popup] TournamentsMainPopup");
}

}  // namespace
}  // namespace game
