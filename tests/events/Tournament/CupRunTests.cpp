#include "game/events/Tournament/Infrastructure/ITournamentCacheProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using namespace std::chrono_literals;
using engine::Player;

// A tournament as a player meets it, with the game's own backend.
class CupRun : public Play {
 protected:
  // A new start of the game, at the time that it is.
  void StartAgain() {
    const DateTime now = engine::Clock::UtcNow();
    End();
    engine::Clock::Set(now);
    Start();
  }
  void WinLevel() {
    EnterLevel();
    Solve();
    Player::Click("nextButton");
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(3);
    WelcomeWhoWasWon();
    LeaveStarLevel();
  }
  void Tap(const std::string& button, const std::string& picture) {
    ASSERT_TRUE(Reach(button, 10)) << picture;
    Loop::RunFor(1);
    Player::Shoot("cup-" + picture);
    Player::Click(button);
    Loop::RunFor(2);
  }
  static std::optional<engine::HttpAnswer> NoWay(const engine::HttpRequest&) {
    throw engine::HttpException(engine::HttpError::Connection, "no way");
  }
  // The game doesn't start without a login.
  static std::optional<engine::HttpAnswer> NoWayToTournaments(const engine::HttpRequest& request) {
    return request.url.find("tournament") == std::string::npos ? std::nullopt : NoWay(request);
  }
  ITournamentSessionModel& Cup() { return Service<ITournamentSessionModel>(); }
  int64_t Trophies() { return Cup().CurrentPlayer()->score.trophiesCount; }
};

TEST_F(CupRun, GoesFromTheWelcomeToThePrize) {
  StartAgain();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  for (const TutorialType known :
       {TutorialType::DailyMissionOffer, TutorialType::DailyChallengeOfferLobby, TutorialType::Profile})
    Service<ITutorialManager>().CompleteTutorialAndGiveReward(known);
  WinLevels(10);
  EnterLobbyAfterWin();
  Loop::RunFor(3);
  WelcomeWhoWasWon();
  Tap("TournamentWelcomePopupView/Window/closeButton", "welcome");
  EXPECT_EQ(Cup().State(), EventState::Waiting);

  EnterLevel();
  Solve();
  Player::Click("nextButton");
  Tap("InteractableTutorialItemView/button", "way-in");
  for (const char* const lesson : {"lesson-1", "lesson-2", "lesson-3"})
    Tap("InteractableTutorialItemView/Window/button", lesson);
  Tap("TournamentMainPopupView/tournamentScrollPopupView/SafeZone/Column/closeButton", "board");
  for (int i = 0; i < 2; ++i) WinLevel();
  EXPECT_EQ(Trophies(), 1 + 1 + 2);
  EXPECT_EQ(Errors(), Lines());

  SetNetwork(NoWay);
  for (int i = 0; i < 2; ++i) WinLevel();
  EXPECT_EQ(Trophies(), 4 + 2 + 2);
  StartAgain();
  SetNetwork(NoWayToTournaments);
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(5);
  ASSERT_EQ(Cup().State(), EventState::Active);
  EXPECT_EQ(Trophies(), 8);
  WinLevel();
  SetNetwork(nullptr);
  Loop::RunFor(10);
  EXPECT_TRUE(Service<ITournamentCacheProvider>().GetCachedDebt().empty());
  EXPECT_EQ(Trophies(), 8 + 3);

  TheGame().Backend()->ChangeUser(Service<IUserProfile>().UserId(), [](auto& user) {
    EXPECT_EQ(user.participations(0).score(), 11);
    user.mutable_participations(0)->set_score(1000);
  });
  const int lamps = Lamps();
  Player::Click("TournamentWidgetView/card/button");
  Loop::RunFor(1);
  engine::Clock::Set(engine::Clock::UtcNow() + 72h);
  Tap("tapButton", "over");
  Tap("tapButton", "prize");
  Loop::RunFor(3);
  EXPECT_EQ(Lamps(), lamps + 10);
  EXPECT_EQ(Service<IInventoryProvider>().CurrentInventory()->GetCount("laurel1"), 1);
  EXPECT_EQ(Cup().State(), EventState::Waiting) << "for the next one";
}

}  // namespace
}  // namespace game
