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

constexpr RouteParameter<float> kSeconds{"seconds"};
constexpr RouteParameter<bool> kFails{"fails"}, kIsCancelled{"isCancelled"};

struct Screen final : NavigationRoutePresenter {
  using AnswerType = int;
  Task<> AfterInit() override {
    const float seconds = Parameter(kSeconds);
    if (seconds > 0) co_await engine::Delay(seconds);
    if (Parameter(kFails)) throw std::runtime_error("no view");
    if (Parameter(kIsCancelled)) throw engine::OperationCanceledException();
    live[Route().Path()] = this;
  }
  Task<> OnClose() override {
    live.erase(Route().Path());
    return CompletedTask();
  }
  Task<> BeforeClose() override {
    if (hidingSeconds > 0) co_await engine::Delay(hidingSeconds);
  }
  using NavigationRoutePresenter::CloseWith;
  static inline std::map<std::string, Screen*> live;
  static inline float hidingSeconds = 0;
};

class NavigationTest : public testing::Test {
 protected:
  NavigationTest() {
    Screen::live.clear();
    BindScreen<Screen>(container, kA);
    for (const Route& route : {kB, kC, kScene}) BindScreen<Screen>(container, route);
  }
  ~NavigationTest() override { Loop::Shutdown(); }

  std::string Live() const {
    std::string names;
    for (const auto& [name, screen] : Screen::live) names += name;
    return names;
  }

  const AnsweringRoute<int> kA = AnsweringRoute<int>::Popup("A");
  const Route kB = Route::Popup("B"), kC = Route::Popup("C"), kScene = Route::Scene("S");
  engine::Container container;
  const std::shared_ptr<Navigation> owned = container.Create<Navigation>();
  INavigation& navigation = *owned;
};

TEST_F(NavigationTest, ASceneClosesAllPopupsButTheMarkedOnes) {
  navigation.Navigate(kA).Forget();
  navigation.Navigate(kB, NavigationOptions().OnTop().DontDestroyOnSceneLoad()).Forget();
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

TEST_F(NavigationTest, ASceneIsFreeOfPopupsThatWereStillOpening) {
  navigation.Navigate(kA, {{kSeconds, 1}}).Forget();
  navigation.Navigate(kB, NavigationOptions({{kSeconds, 1}}).DontDestroyOnSceneLoad()).Forget();
  navigation.Navigate(kScene).Forget();
  Loop::RunFor(0.5);
  EXPECT_FALSE(navigation.IsOpen(kA));
  EXPECT_TRUE(navigation.IsOpen(kB));
}

TEST_F(NavigationTest, AnOpenRouteIsNotOpenedTwiceAndItsWaitersShareTheResponse) {
  int opened = 0;
  const auto subscription = navigation.OnOpenWindowHandler().Subscribe([&](const Route&) { ++opened; });
  std::optional<int> answer, joined, defaulted;
  Keep(navigation.NavigateAndWaitForAnswer(kA, 0), answer).Forget();
  Keep(navigation.NavigateAndWaitForAnswer(kA, 0), joined).Forget();
  EXPECT_EQ(opened, 1);
  EXPECT_FALSE(answer || joined);
  Screen::live["A"]->CloseWith(5);
  EXPECT_EQ(answer, 5);
  EXPECT_EQ(joined, 5);
  EXPECT_FALSE(navigation.TryToClose(kA));

  Keep(navigation.NavigateAndWaitForAnswer(kA, 0), defaulted).Forget();
  Screen::live["A"]->Close();
  EXPECT_EQ(defaulted, 0);
}

TEST_F(NavigationTest, AScreenThatFailsToOpenCanBeOpenedAgain) {
  std::optional<int> answer;
  Keep(navigation.NavigateAndWaitForAnswer(kA, 0, {{kFails, true}}), answer).Forget();
  EXPECT_EQ(answer, 0);
  navigation.Navigate(kA).Forget();
  EXPECT_EQ(Live(), "A");
  navigation.Navigate(Route::Popup("unbound")).Forget();
  EXPECT_EQ(navigation.GetCurrentWindow(), kA);
}

TEST_F(NavigationTest, NobodyWaitsForAScreenThatNeverOpens) {
  for (const auto& end : {kFails, kIsCancelled}) {
    std::optional<int> joined;
    navigation.Navigate(kA, {{kSeconds, 1}, {end, true}}).Forget();
    Keep(navigation.NavigateAndWaitForAnswer(kA, 0), joined).Forget();
    Loop::RunFor(0.5);
    EXPECT_EQ(joined, std::nullopt);
    Loop::RunFor(1);
    EXPECT_EQ(joined, 0) << end.name;
  }
}

TEST_F(NavigationTest, CancellingTheWaiterClosesItsScreenWhereAsked) {
  CancellationTokenSource first, second;
  navigation.NavigateAndWaitForClose(kA, {}, first.get_token()).Forget();
  NavigateAndAutoCloseOnCancel(navigation, kB, {}, second.get_token()).Forget();
  first.request_stop();
  second.request_stop();
  EXPECT_EQ(Live(), "A");
}

TEST_F(NavigationTest, AScreenClosedWhileItOpensLeavesNoTrace) {
  navigation.Navigate(kA, {{kSeconds, 1}}).Forget();
  navigation.TryToClose(kA);
  Loop::RunFor(2);
  EXPECT_EQ(navigation.GetCurrentWindow(), std::nullopt);
  navigation.Navigate(kScene).Forget();
  Loop::RunFor(0.1);
  EXPECT_TRUE(Screen::live.contains("S"));
}

TEST_F(NavigationTest, APopupThatStillHidesIsOpenedAnewAfterIt) {
  Screen::hidingSeconds = 1;
  std::optional<int> first, second;
  Keep(navigation.NavigateAndWaitForAnswer(kA, 0), first).Forget();
  Screen::live["A"]->CloseWith(1);
  Keep(navigation.NavigateAndWaitForAnswer(kA, 0), second).Forget();
  Loop::RunFor(1.1);
  Screen::hidingSeconds = 0;
  EXPECT_EQ(first, 1);
  EXPECT_EQ(second, std::nullopt);
  EXPECT_EQ(Live(), "A");
  Screen::live["A"]->CloseWith(2);
  EXPECT_EQ(second, 2);
}

TEST_F(NavigationTest, OpeningTellsWhetherTheScreenIsThere) {
  std::optional<bool> opened, failed, refused;
  Keep(navigation.Navigate(kA), opened).Forget();
  Keep(navigation.Navigate(kB, {{kFails, true}}), failed).Forget();
  Keep(navigation.Navigate(kA), refused).Forget();
  EXPECT_EQ(opened, true);
  EXPECT_EQ(failed, false);
  EXPECT_EQ(refused, false);
}

TEST_F(NavigationTest, WhoeverWaitsForAFreeRouteOpensItInTurn) {
  const auto open = [this]() -> Task<bool> {
    Task<> free = navigation.WaitUntilFree(kA);
    co_await free;
    Task<bool> opening = navigation.Navigate(kA);
    co_return co_await opening;
  };
  std::optional<bool> opened[3];
  for (auto& each : opened) Keep(open(), each).Forget();
  EXPECT_TRUE(navigation.IsOpen(kA));
  for (int i = 0; i < 3; ++i) {
    EXPECT_EQ(opened[i], true);
    for (int later = i + 1; later < 3; ++later) EXPECT_EQ(opened[later], std::nullopt);
    Screen::live["A"]->Close();
    Loop::RunFor(0.1);
  }
  EXPECT_FALSE(navigation.IsOpen(kA));
}

TEST(Routes, AreEqualByPathAndKind) {
  EXPECT_EQ(Route::Popup("Win Popup"), NavigationRoutes::WinPopup);
  EXPECT_NE(Route::Scene("Win Popup"), NavigationRoutes::WinPopup);
  EXPECT_EQ(NavigationRoutes::TournamentMainPopup.ToString(), "[Popup] TournamentsMainPopup");
}

}  // namespace
}  // namespace game
