/*
 * Plays tournaments in the whole game and cuts, delays or loses its requests to the backend while
 * they run. WinLevel makes trophies, SetNetwork and SetFaults decide which requests get through,
 * and Cup and Trophies read what the running game believes. Start begins the game anew over what
 * it has stored, so a test can compare the game before, the game after and the backend. The loop
 * has to run after a change of network or clock before the game can show the effect.
 */
#include <filesystem>

#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using namespace std::chrono_literals;
using engine::Player;

// A tournament between the game and its backend.
class CupRun : public Play {
 protected:
  // Also without network, which leaves errors in the log.
  void WinLevel() {
    Player::Click("playButton");
    // A failed ASSERT leaves only this helper, and the test that called it goes on.
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(2);
    PassLessons();
    Solve();
    BackToLobby();
  }
  static std::optional<engine::HttpAnswer> NoWay(const engine::HttpRequest&) {
    throw engine::HttpException(engine::HttpError::Connection, "no way");
  }
  // The game doesn't start without a login.
  static std::optional<engine::HttpAnswer> NoWayToTournaments(const engine::HttpRequest& request) {
    // An empty answer lets the request go on as usual, so only the tournament requests lose their
    // connection.
    return request.url.find("tournament") == std::string::npos ? std::nullopt : NoWay(request);
  }
  ITournamentSessionModel& Cup() { return Service<ITournamentSessionModel>(); }
  int64_t Trophies() { return Cup().CurrentPlayer()->score.trophiesCount; }
};

TEST_F(CupRun, EndsWithItsPrizeHoweverOftenTheNetworkGoes) {
  StartInLobby();
  WinLevels(11);
  Loop::RunFor(1);
  for (int i = 0; i < 2; ++i) WinLevel();
  EXPECT_EQ(Trophies(), 1 + 1);

  SetNetwork(NoWay);
  WinLevel();
  Start();
  SetNetwork(NoWayToTournaments);
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(5);
  // The third win in a row is worth two. It was made without network, so the game must have kept
  // it over the new start.
  EXPECT_EQ(Trophies(), 2 + 2);
  GreetEvents();
  WinLevel();
  SetNetwork(nullptr);
  Loop::RunFor(10);
  EXPECT_EQ(Trophies(), 4 + 2);
  TheGame().Backend()->ChangeUser(Service<IUserProfile>().UserId(), [](auto& user) {
    EXPECT_EQ(user.participations(0).score(), 6);
    // Puts the player far ahead, so that the prize below is the one for the first place.
    user.mutable_participations(0)->set_score(1000);
  });

  SetNetwork(NoWay);
  engine::Clock::Set(engine::Clock::UtcNow() + 72h);
  EnterLobbyAfterWin();
  Loop::RunFor(10);
  LeaveStarLevel();
  EXPECT_EQ(Cup().State(), EventState::WaitingToEnd);
  GreetEvents();
  Player::Click("playButton");
  EXPECT_TRUE(ReachState(GameState::Gameplay)) << "a result that can't be had holds nobody up";
  SetNetwork(nullptr);
  EnterLobbyAfterWin();
  const int lamps = Lamps();
  for (const char* const picture : {"cup-over", "cup-prize"}) {
    ASSERT_TRUE(Reach("tapButton", 20));
    Loop::RunFor(1);
    Player::Shoot(picture);
    Player::Click("tapButton");
    Loop::RunFor(2);
  }
  Loop::RunFor(3);
  EXPECT_EQ(Lamps(), lamps + 10);
  EXPECT_EQ(Service<IInventoryProvider>().CurrentInventory()->GetCount("laurel1"), 1);
  EXPECT_EQ(Cup().State(), EventState::Waiting) << "for the next one";
}

TEST_F(CupRun, CountsEveryWinThoughTheJoinHadNoAnswer) {
  StartInLobby();
  WinLevels(11);
  Loop::RunFor(1);
  TheGame().Backend()->SetFaults([](const std::string& path) {
    return path.ends_with("/JoinTournament") ? backend::Fault::LoseAnswer : backend::Fault::None;
  });
  WinLevel();
  EXPECT_EQ(Cup().State(), EventState::Waiting);
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(5);
  GreetEvents();
  EXPECT_EQ(Service<IUserProfile>().Get<TournamentData>().playedTournaments, 1);
  for (int i = 0; i < 3; ++i) WinLevel();
  // The win whose join had no answer counts one, the three after it one, two and two, so the
  // streak went on as well.
  EXPECT_EQ(Trophies(), 1 + 1 + 2 + 2);
}

TEST_F(CupRun, IsNotBroughtBackByAnAnswerThatComesLate) {
  StartInLobby();
  WinLevels(11);
  Loop::RunFor(1);
  WinLevel();
  engine::Clock::Set(engine::Clock::UtcNow() + 73h);
  Start();
  int questions = 0;
  SetNetwork(nullptr, [&questions](const engine::HttpRequest& request) {
    // Only the first question is held for 30 seconds. The later ones are answered at once and
    // overtake it.
    return request.url.ends_with("/GetTournamentState") && ++questions == 1 ? 30 : 0;
  });
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(2);
  GreetEvents();
  ASSERT_EQ(Cup().State(), EventState::WaitingToEnd);
  Player::Click("TournamentWidgetView");
  ASSERT_TRUE(Reach("TournamentEndPopupView", 10));
  Loop::RunFor(1);
  Player::Click("tapButton");
  Loop::RunFor(3);
  EXPECT_EQ(Cup().State(), EventState::Waiting) << "for the next one";
  EXPECT_GT(questions, 1);
  // Long enough for the held answer to arrive, when the game is already done with the tournament
  // that it tells of.
  Loop::RunFor(30);
  EXPECT_EQ(Cup().State(), EventState::Waiting);
}

// Two players have data folders of their own, and one backend.
TEST_F(CupRun, PlayersMeetAndOvertakeEachOther) {
  StartInLobby();
  WinLevels(11);
  Loop::RunFor(1);
  for (int i = 0; i < 2; ++i) WinLevel();
  const auto placeOf = [this](const std::string& name) {
    const auto& board = Cup().Leaderboard();
    // Counts from zero. A name that isn't on the board gives the size of the board, hence the
    // check against 50 below.
    return std::ranges::find(board, name, &LeaderboardPlayer::name) - board.begin();
  };
  // A copy, because the model it is read from goes with the game that ends next.
  const std::string first = Cup().CurrentPlayer()->name;
  End();

  Game::Options other;
  other.dataFolder = DataFolder() + "other";
  std::filesystem::create_directories(other.dataFolder);
  std::filesystem::create_directory_symlink(DataFolder() + "/backend", other.dataFolder + "/backend");
  StartInLobby({1080, 1920}, other);
  Service<ICharacterController>().SetNickname("Pebble");
  WinLevels(11);
  Loop::RunFor(1);
  WinLevel();
  ASSERT_LT(placeOf(first), 50) << "they share a room";
  EXPECT_LT(placeOf(first), placeOf("Pebble"));
  // Pebble rises from 1 to 1 + 1 + 2 = 4 trophies and passes the first player's 2.
  for (int i = 0; i < 2; ++i) WinLevel();
  EXPECT_LT(placeOf("Pebble"), placeOf(first));

  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(5);
  EXPECT_LT(placeOf("Pebble"), placeOf(first)) << "the other one sees it, too";
  End();
  // Takes away the link to the backend's folder but not the folder itself, since remove_all
  // doesn't follow symbolic links.
  std::filesystem::remove_all(other.dataFolder);
}

}  // namespace
}  // namespace game
