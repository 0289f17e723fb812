#include "engine/platform/StandIn.h"
#include "engine/widgets/Text.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/play/Gameplay/Feature/Win/GameplayWinPopupPresenter.h"
#include "tests/App/AbsentAds.h"
#include "tests/App/WholeGame.h"

namespace game::win_tests {

using engine::Player;

// Stands for a screen that other modules bring.
struct BrokenAds final : AbsentAds {
  Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger, CancellationToken) override {
    throw std::runtime_error("no ad today");
  }
};

// Won levels of all types, as if they had just been played.
class Wins : public WholeGame {
 protected:
  void SetUp() override {
    Start();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
    _opened = Service<INavigation>().OnOpenWindowHandler().Subscribe(
        [this](const Route& route) { opened.push_back(route.Path()); });
  }

  void BeginWin(const Route& popup, LevelType levelType, int levelNumber = 12) {
    LevelLocalizationConfig text;
    text.quoteShort = u"A seed asks time.";
    text.quoteFull = "A seed asks time before it can give you shade.";
    text.copyright = "Patience";
    NavigationOptions options(
        {{kLevelParameter, Service<ILevelService>().CreateLevel(levelNumber, "seed", "en", false, text,
                                                                CipherType::Numbers, levelType, MechanicType::None)}});
    Service<INavigation>().Navigate(popup, options.KeepMemory()).Forget();
    Loop::RunFor(0.9);
  }
  void Win(const Route& popup, LevelType levelType, int levelNumber = 12) {
    BeginWin(popup, levelType, levelNumber);
    EXPECT_FALSE(Player::IsThere("nextButton")) << "it comes with the quote";
    Player::Shoot(popup.Path() + "-1");
    ASSERT_TRUE(Reach("nextButton", 1));
    Loop::RunFor(1);
    Player::Shoot(popup.Path() + "-2");
  }
  // Plays on to the level that opens tournaments.
  void ReachTournament() {
    Service<ILevelProgressManager>().SetTotalCompletedLevels(11);
    ASSERT_TRUE(Loop::RunUntil([this] { return tournament().State() == EventState::Waiting; }, 5));
  }
  ITournamentSessionModel& tournament() { return Service<ITournamentSessionModel>(); }
  static std::string Title() {
    const auto text = [](const char* name) { return Player::Find(name).Get<engine::Text>()->GetText(); };
    return text("levelCompleteText") + " " + text("levelCompletedText");
  }

  Lines opened;

 private:
  Subscription _opened;
};

TEST_F(Wins, EachTypeOfLevelHasItsTitleAndItsWayOn) {
  struct Row {
    LevelType levelType;
    Route popup;
    std::string title;
    Route next;
  };
  const Row rows[] = {
      {LevelType::Basic, NavigationRoutes::TutorialWinPopup, "Level 12 solved", NavigationRoutes::LobbyScene},
      {LevelType::Hard, NavigationRoutes::WinPopup, "Hard level 12 solved", NavigationRoutes::LobbyScene},
      {LevelType::Star, NavigationRoutes::WinPopup, "Star level solved", NavigationRoutes::LobbyScene},
  };
  for (const Row& row : rows) {
    Win(row.popup, row.levelType);
    EXPECT_EQ(Title(), row.title);
    opened.clear();
    Player::Click("nextButton");
    Player::Click("nextButton");  // in a hurry
    Loop::RunFor(7);              // the first level brings a gift, with time to read
    EXPECT_EQ(std::ranges::count(opened, row.next.Path()), 1) << row.title;
    Service<INavigation>().TryToClose(row.popup);
    Loop::RunFor(1);
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Wins, AnAdThatFailsHoldsNobody) {
  constexpr Route kPopup = Route::Popup("Win Popup Without Ads");
  const auto withoutAds = TheGame().Project().Resolve<engine::Container>("Gameplay").CreateChild();
  withoutAds->Bind<IGameplayAdManager>().To<BrokenAds>().AsSingle();
  withoutAds->Bind<WinPopupServices>().AsTransient();
  TheGame().Project().Bind<INavigationRoutePresenter>().WithId(kPopup).ToFactory(
      [&](engine::Container&) { return withoutAds->Create<GameplayWinPopupPresenter>(); });
  Win(kPopup, LevelType::Basic);
  EXPECT_TRUE(log.Has("no ad today"));
  Player::Click("nextButton");
  Loop::RunFor(2);
  EXPECT_FALSE(Player::IsThere("nextButton"));
}

TEST_F(Wins, AnalyticsHearHowLongTheSecondResultIsLookedAt) {
  const auto isTold = [] { return Told("031_result after 2nd tutorial") > 0; };
  Win(NavigationRoutes::WinPopup, LevelType::Basic, 2);
  EXPECT_FALSE(isTold());
  Player::Click("nextButton");
  Loop::RunFor(1);
  EXPECT_TRUE(isTold());
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Wins, ARunningTournamentShowsWhatTheWinWasWorth) {
  ReachTournament();
  Win(NavigationRoutes::WinPopup, LevelType::Basic);
  EXPECT_EQ(opened.back(), "Win Popup") << "the first one only joins";
  Service<INavigation>().TryToClose(NavigationRoutes::WinPopup);
  Loop::RunFor(1);
  Win(NavigationRoutes::WinPopup, LevelType::Basic);
  EXPECT_EQ(std::ranges::count(opened, "TournamentWinPopupFrame"), 1);
  Player::Click("nextButton");
  Loop::RunFor(1);
  EXPECT_EQ(opened.back(), "TournamentsMainPopup");
  EXPECT_TRUE(Player::IsThere("nextButton")) << "the lobby waits for the leaderboard";
  Service<INavigation>().TryToClose(NavigationRoutes::TournamentMainPopup);
  Loop::RunFor(3);
  EXPECT_FALSE(Player::IsThere("nextButton"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Wins, TrophiesStayWithWhoLeavesDuringTheCongratulation) {
  ReachTournament();
  Win(NavigationRoutes::WinPopup, LevelType::Basic);
  Service<INavigation>().TryToClose(NavigationRoutes::WinPopup);
  Loop::RunFor(1);
  BeginWin(NavigationRoutes::WinPopup, LevelType::Basic);
  Start();
  ASSERT_TRUE(Loop::RunUntil([this] { return tournament().State() == EventState::Active; }, 10));
  EXPECT_EQ(tournament().CurrentPlayer()->score.trophiesCount, 2);
}

TEST_F(Wins, AWinBeginsAWaitingTournament) {
  ReachTournament();
  Win(NavigationRoutes::WinPopup, LevelType::Star);
  EXPECT_EQ(tournament().State(), EventState::Waiting);
  Service<INavigation>().TryToClose(NavigationRoutes::WinPopup);
  Loop::RunFor(1);
  Win(NavigationRoutes::WinPopup, LevelType::Hard);
  EXPECT_EQ(tournament().State(), EventState::Active);
  EXPECT_EQ(tournament().CurrentPlayer()->score.trophiesCount, 1);
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace game::win_tests
