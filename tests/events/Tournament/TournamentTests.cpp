/*
 * Checks the rules of the tournament without any screens, on the fixture that sets the game's
 * module between a scripted backend and navigation. Most tests join, win some levels, then take
 * away the network, the time or the running game, and compare the model, the cache and the calls
 * that reached the backend. A second Start means that the player opens the game again, with
 * whatever it had stored. A join is itself the first win, so trophies count 1, 1, 2, 2, 2, 3 from
 * there.
 */
#include "content/Messages.h"
#include "engine/data/Prefs.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "tests/Calls.h"
#include "tests/events/Tournament/ScriptedTournament.h"

namespace game {
namespace {

using namespace std::chrono_literals;

TEST_F(TournamentTest, WinsInARowAreWorthMore) {
  // Streaks in no range are worth one, in two ranges the later tier counts, and with no tiers at
  // all a win is worth nothing. A range with one number, or with an end of 0 as in {5, 0}, has no
  // upper end, so 40 wins still earn three.
  const struct {
    std::vector<StreakConfiguration> tiers;
    int from, to;
    int worth;
    // The tier that the change leads into, counted from zero, or nothing if it stays in the same
    // one: 2 to 3 enters tier 1, 3 to 4 enters none.
    std::optional<int> entered;
  } rows[] = {
      {ThreeTiers(), 0, 1, 1, {}},
      {ThreeTiers(), 2, 3, 2, 1},
      {ThreeTiers(), 3, 4, 2, {}},
      {ThreeTiers(), 4, 0, 1, 0},
      {ThreeTiers(), 39, 40, 3, {}},
      {{{{1, 2}, 1}, {{3, 4}, 2}}, 6, 7, 1, {}},  // in no range
      {{{{1, 5}, 1}, {{3, 4}, 2}}, 2, 3, 2, 1},   // in two
      {{{{5, 0}, 4}}, 8, 9, 4, {}},
      {{}, 1, 2, 0, {}},
  };
  Start();
  for (const auto& row : rows) {
    SCOPED_TRACE(fmt::format("{} to {} in {} tiers", row.from, row.to, row.tiers.size()));
    Service<ITournamentSettingsProvider>().Initialize(row.tiers, {}, 11);
    const auto& factory = Service<ITournamentReviewDataFactory>();
    // Takes the new streak first and the old one second, the other way round than GetStreaks
    // below.
    EXPECT_EQ(factory.GetStreakData(row.to, row.from).multiplier, row.worth);
    EXPECT_EQ(factory.GetStreaks(row.from, row.to).newStreakIndex, row.entered);
  }
}

TEST_F(TournamentTest, ANewScoreTakesItsPlaceAtOnce) {
  Start();
  const struct {
    int64_t score;
    // Among equals the player comes first: 10 trophies put Me before Ada, and 7 before Ben.
    const char* board;
  } rows[] = {{12, "Me 12, Ada 10, Ben 7"}, {10, "Me 10, Ada 10, Ben 7"}, {7, "Ada 10, Me 7, Ben 7"}};
  for (const auto& row : rows) {
    TournamentSession session;
    session.leaderboard = ThreePlayers();
    session.currentPlayer = session.leaderboard[1];
    Model().Initialize(EventState::Active, session);
    // The score is the new total and not a gain: from 7 trophies, 12 makes 12.
    Model().UpdatePlayerScore(row.score, 2, true);
    EXPECT_EQ(Board(), row.board);
    // Places count from one, and the player's has to match the row on the board.
    EXPECT_EQ(Model().Leaderboard()[Model().CurrentPlayer()->score.place - 1].name, "Me");
  }
}

TEST_F(TournamentTest, LeadsFromTheLockedOneToTheNext) {
  SetCompletedLevels(9);
  Start();
  EXPECT_EQ(Model().State(), EventState::Locked);
  SetCompletedLevels(10);
  // No time passes, but the loop runs, so the model can notice the tenth level.
  PassTime(0s);
  EXPECT_EQ(Model().State(), EventState::Waiting);
  Join();
  EXPECT_EQ(Model().State(), EventState::Waiting) << "the tenth level only shows it";
  SetCompletedLevels(11);
  Join();
  EXPECT_EQ(Model().State(), EventState::Active);
  EXPECT_EQ(Board(), "Ada 10, Ben 2, Me 1");
  EXPECT_EQ(Cache().CurrentStreak(), 1);
  EXPECT_EQ(Cache().PlayedTournaments(), 1);

  Win();
  // The second win in a row adds one and the third two to the 1 from the join. That makes 4
  // trophies and the second place, between Ada and Ben.
  EXPECT_EQ(Win()->me.score, (ScoreData{4, 2}));
  Win(false);
  EXPECT_EQ(Cache().CurrentStreak(), 0);
  PassTime(-2h);
  EXPECT_EQ(Model().State(), EventState::Active) << "a clock set back ends nothing";
  // Two hours back and 74 forward make 72 since the join, which is when the backend lets the
  // tournament end.
  PassTime(74h);
  EXPECT_EQ(Model().State(), EventState::WaitingToEnd);
  EXPECT_FALSE(Win());

  backend.status = USER_TOURNAMENT_STATUS_REWARD_PENDING;
  backend.prize.resize(1);
  backend.prize[0].set_name("booster/openLetter");
  backend.prize[0].set_amount(6);
  ShowResult().Forget();
  // Asked for twice before the first has opened anything, and still there is one popup and one
  // report of the end.
  ShowResult().Forget();
  Loop::Step();
  ASSERT_TRUE(navigation.result);
  EXPECT_EQ(navigation.result->place, 2);
  EXPECT_EQ(navigation.result->score, 4);
  EXPECT_EQ(engine::CountCalls("tournament ended"), 1);
  navigation.CloseResult();
  ShowResult().Forget();
  Loop::RunFor(2);
  // The result has been seen, so the third request opened nothing.
  EXPECT_EQ(navigation.results, 1);
  EXPECT_EQ(Model().State(), EventState::Waiting) << "for the next one";
  EXPECT_EQ(Cache().CurrentStreak(), 0);
}

TEST_F(TournamentTest, ASilentBackendIsNotPressed) {
  backend.Begin(1);
  Start();
  // First the checker reports no internet either, then the internet is there and only the backend
  // is silent.
  for (const bool hasInternet : {false, true}) {
    backend.isOnline = false;
    backend.hasInternet = hasInternet;
    backend.calls.clear();
    // The interactor is a parameter and not a capture: the lambda is a temporary, and its captures
    // would be gone once the coroutine goes on after a wait.
    const Task<> asking = [](ITournamentInteractor& interactor) -> Task<> {
      co_await interactor.GetTournamentStateAsync(false, "participation", true, {});
    }(Service<ITournamentInteractor>());
    Loop::RunFor(60);
    // One question at once and one every five seconds make 1 + 60 / 5 = 13 in a minute.
    EXPECT_LE(backend.Count("state"), 13);
    EXPECT_GE(backend.Count("state"), hasInternet ? 10 : 1);
    backend.isOnline = backend.hasInternet = true;
    Loop::RunFor(5.1);
    EXPECT_TRUE(asking.IsFinished());
  }
}

TEST_F(TournamentTest, TrophiesAreKeptUntilTheBackendHasThem) {
  Start();
  Join();
  backend.isOnline = false;
  for (int i = 0; i < 3; ++i) Win();
  // The wins add 1, 2 and 2 to the 1 from the join. The backend has heard of none of them.
  EXPECT_EQ(Model().CurrentPlayer()->score, (ScoreData{6, 2}));
  EXPECT_EQ(Board(), "Ada 10, Me 6, Ben 2");

  Start();  // still without network
  EXPECT_EQ(Model().State(), EventState::None);
  Loop::RunFor(4);
  // The state is None until the game stops waiting for the backend and goes on with the tournament
  // it has kept.
  EXPECT_EQ(Model().State(), EventState::Active);
  EXPECT_EQ(Board(), "Ada 10, Me 6, Ben 2");
  EXPECT_EQ(Model().TournamentName(), "Market Cup");

  backend.isOnline = true;
  backend.calls.clear();
  Win();
  // The fifth win takes the three unsent ones along, in one request and in the order in which they
  // were won.
  EXPECT_EQ(backend.calls, std::vector<std::string>{"add 1 2 2 2"});
  EXPECT_TRUE(Cache().GetCachedDebt().empty());
  EXPECT_EQ(backend.score, 8);
  Loop::RunFor(6);  // the first question of this start is answered
  EXPECT_EQ(Board(), "Ada 10, Me 8, Ben 2");
}

TEST_F(TournamentTest, TrophiesThatTheBackendRefusesForNowAreShown) {
  Start();
  Join();
  // An error of no special kind: the trophies stay owed, unlike with the two tournament exceptions
  // tested further on.
  backend.refusal = std::make_exception_ptr(std::runtime_error("busy"));
  for (int i = 0; i < 2; ++i) Win();
  const auto ask = [](ITournamentInteractor& interactor) -> Task<> {
    co_await interactor.GetTournamentStateAsync(false, "participation", false, {});
  };
  ask(Service<ITournamentInteractor>()).Forget();
  Loop::Step();
  // The backend answers with a score of 1, and the 1 + 2 that it still lacks are added for the
  // board.
  EXPECT_EQ(Board(), "Ada 10, Me 4, Ben 2");
  Start();
  ASSERT_EQ(Model().State(), EventState::Active);
  EXPECT_EQ(Model().CurrentPlayer()->score.trophiesCount, 4);
  backend.refusal = nullptr;
  Win();
  // The three owed trophies and the two of this win reach the backend together: 1 + 3 + 2.
  EXPECT_EQ(backend.score, 6);

  backend.refusal = std::make_exception_ptr(TournamentFatalException("there is no such tournament"));
  Win();
  // A fatal refusal takes the whole tournament away, not just this win.
  EXPECT_EQ(Model().State(), EventState::None);
}

TEST_F(TournamentTest, EverybodyReadsThePlayersName) {
  const auto told = [this] {
    return std::ranges::count_if(backend.calls, [](const std::string& call) { return call.starts_with("name"); });
  };
  for (int start = 0; start < 2; ++start) Start();
  // The first start tells the name. The second has nothing new to tell.
  EXPECT_EQ(told(), 1);
  backend.isOnline = false;
  project.Resolve<ICharacterController>().SetNickname("Pebble");
  Loop::Step();
  backend.isOnline = true;
  for (int start = 0; start < 2; ++start) Start();
  // Attempts are noted even without network: one failed, one got through at the first start, and
  // the second start made none.
  EXPECT_EQ(backend.Count("name Pebble"), 2) << "until the backend has heard it";
}

TEST_F(TournamentTest, TheNextOneIsLookedForEveryThreeLevels) {
  Start();
  Join();
  PassTime(73h);
  backend.status = USER_TOURNAMENT_STATUS_REWARD_PENDING;
  ShowResult().Forget();
  Loop::Step();
  // The list is empty when the result closes, so the game finds no next tournament at that moment.
  backend.hasTournaments = false;
  navigation.CloseResult();
  Loop::RunFor(2);
  backend.hasTournaments = true;
  for (int level = 1; level <= 3; ++level) {
    EXPECT_EQ(Model().State(), EventState::None);
    // Stands for a level that the player has left. The first two bring no new look at the list,
    // the third does.
    navigation.closed.Raise(NavigationRoutes::GameplayScene);
    Loop::Step();
  }
  EXPECT_EQ(Model().State(), EventState::Waiting);
}

TEST_F(TournamentTest, AWinWhileAnotherIsSentIsSentOnce) {
  Start();
  Join();
  backend.answersAfter = 3;
  Win();
  Loop::RunFor(1);
  Win();
  EXPECT_EQ(Cache().GetCachedDebt().size(), 2u) << "the game may end now";
  // Time for both answers, one after the other, at three seconds each.
  Loop::RunFor(7);
  EXPECT_EQ(backend.Count("add 1") + backend.Count("add 2"), 2);
  // 1 + 1 + 2. Had the second request carried the first win again, it would be 5.
  EXPECT_EQ(backend.score, 4);
  EXPECT_EQ(Model().CurrentPlayer()->score.trophiesCount, 4);

  backend.refusal = std::make_exception_ptr(TournamentScoreNotAcceptedException("too late"));
  Win();
  Loop::Step();
  // Scores that are refused for good are dropped, or they would be sent again with each later win.
  EXPECT_TRUE(Cache().GetCachedDebt().empty());
}

TEST_F(TournamentTest, AJoinWhoseAnswerWasLostCountsAllTheSame) {
  Start();
  backend.hasInternet = false;
  Join();
  EXPECT_TRUE(Service<ITournamentInteractor>().TournamentJoinConnectionLost());
  backend.hasInternet = true;
  // From now on the backend throws at a join, since the player is in the tournament already.
  backend.Begin(1);
  Join();
  EXPECT_FALSE(Service<ITournamentInteractor>().TournamentJoinConnectionLost());
  EXPECT_EQ(Model().State(), EventState::Active);
  // One trophy from the join that seemed lost and one for this win, the second in the streak.
  EXPECT_EQ(backend.score, 2);
  EXPECT_EQ(Cache().CurrentStreak(), 2);
  EXPECT_EQ(Cache().PlayedTournaments(), 1);
  EXPECT_EQ(engine::CountCalls("tournament started"), 1);
}

TEST_F(TournamentTest, APrizeThatNobodySawIsShownAgain) {
  Start();
  Join();
  Win();
  PassTime(73h);
  backend.status = USER_TOURNAMENT_STATUS_REWARD_PENDING;
  // The second prize keeps an empty name and must not show up among the rewards.
  backend.prize.resize(2);
  backend.prize[0].set_name("laurel2");
  backend.prize[0].set_amount(1);
  backend.score = 5;  // the backend knows better
  CancellationTokenSource lobby;
  ShowResult(lobby.get_token()).Forget();
  Loop::Step();
  ASSERT_TRUE(navigation.result);

  backend.isOnline = false;
  Start();
  EXPECT_EQ(Model().State(), EventState::WaitingToEnd);
  ShowResult().Forget();
  Loop::Step();
  ASSERT_TRUE(navigation.result);
  EXPECT_EQ(navigation.result->rewards.size(), 1u);
  EXPECT_EQ(navigation.result->place, 2);
  EXPECT_EQ(navigation.result->score, 5);
  // The result comes from what the game has kept: even a claim that failed for want of network
  // would have been noted here.
  EXPECT_EQ(backend.Count("claim"), 1);

  backend.isOnline = true;
  navigation.CloseResult();
  // The loop doesn't run after the closing, so by then it must be stored that the result was seen.
  Start();  // in the same moment
  EXPECT_EQ(Model().State(), EventState::Waiting) << "for the next one";
}

TEST_F(TournamentTest, AResultWhoseAnswerWasLostIsStillShownOnce) {
  Start();
  Join();
  PassTime(73h);
  backend.status = USER_TOURNAMENT_STATUS_REWARD_PENDING;
  backend.answersAfter = 1;
  ShowResult().Forget();
  // The backend has given the prize away at this point, while its answer is still a second off.
  ASSERT_TRUE(Loop::RunUntil([this] { return backend.Count("claim") == 1; }, 10));

  backend.answersAfter = 0;
  // Ends the game before that answer. The backend no longer names the player as a participant, yet
  // the result has to be shown.
  Start();
  ShowResult().Forget();
  Loop::Step();
  ASSERT_TRUE(navigation.result);
  navigation.CloseResult();

  Start();
  EXPECT_EQ(Model().State(), EventState::Waiting) << "for the next one";
}

TEST_F(TournamentTest, APrizeIsSeenOnceThePlayerHasClosedIt) {
  Start();
  Join();
  PassTime(73h);
  backend.status = USER_TOURNAMENT_STATUS_REWARD_PENDING;
  ShowResult().Forget();
  Loop::Step();
  states.SetGameState(GameState::Loading);  // the player was about to leave the lobby
  navigation.isLobbyInSight = false;
  // Closed while the game was loading and the lobby out of sight, which doesn't count as seen.
  navigation.CloseResult();
  ShowResult().Forget();
  Loop::RunFor(2);
  // The second showing waits for the lobby instead of opening over another scene.
  EXPECT_EQ(navigation.results, 1);
  states.SetGameState(GameState::Lobby);
  navigation.isLobbyInSight = true;
  Loop::RunFor(0.1);
  EXPECT_EQ(navigation.results, 2);
  navigation.CloseResult();
  ShowResult().Forget();
  Loop::RunFor(2);
  EXPECT_EQ(navigation.results, 2);
}

TEST_F(TournamentTest, ASlowAnswerStillSaysWhichLevelsShowNoBoard) {
  Start();
  Join();
  backend.answersAfter = 2;  // the kept tournament begins between two answers
  Start();
  Loop::RunFor(6);
  // The kept tournament lacks the exclusions, so the one entry must come from the late answer.
  EXPECT_EQ(Service<ITournamentSettingsProvider>().WinRewardPopupLevelTypeExclusions().size(), 1u);
}

TEST_F(TournamentTest, TheLastTrophiesComeBeforeTheClaim) {
  Start();
  Join();
  backend.isOnline = false;
  Win();
  PassTime(73h);
  ShowResult().Forget();
  Loop::RunFor(20);
  // No claim was even tried, because the win made without network is still owed.
  EXPECT_EQ(backend.Count("claim"), 0);
  backend.isOnline = true;
  backend.status = USER_TOURNAMENT_STATUS_REWARD_PENDING;
  Loop::RunFor(6);
  ASSERT_TRUE(navigation.result);
  // The join and the last win. A claim sent too early would have shown 1.
  EXPECT_EQ(navigation.result->score, 2);
}

TEST_F(TournamentTest, AClockSetForwardEndsNothingForGood) {
  Start();
  Join();
  PassTime(80h);
  EXPECT_EQ(Model().State(), EventState::WaitingToEnd);
  // By the backend's time the tournament runs for two more days, whatever the game's clock made of
  // it.
  backend.end = engine::Clock::UtcNow() + 48h;
  ShowResult().Forget();
  Loop::Step();
  // Asking for the result first asks the backend, which brings the tournament back instead of a
  // claim.
  EXPECT_EQ(Model().State(), EventState::Active);
  EXPECT_EQ(backend.Count("claim"), 0);
  EXPECT_GT(Model().Duration(), 47h);
}

TEST_F(TournamentTest, WithoutTheBackendsTimeItEndsNoEarlierInTheEast) {
  // In POSIX notation the sign is reversed, so this zone is nine hours ahead of UTC.
  setenv("TZ", "EAST-9", 1);
  tzset();
  Start();
  Join();
  // Local time taken for UTC would shorten the 72 hours by nine, to 63.
  EXPECT_GT(Model().Duration(), 71h);
  backend.isOnline = false;
  Win();
  EXPECT_LE(Cache().GetCachedDebt().at(0).GetTime().seconds(), engine::Clock::UtcNow().time_since_epoch() / 1s);
  Start();
  Loop::RunFor(4);
  EXPECT_GT(Model().Duration(), 71h);
  // The zone belongs to the whole process and would otherwise reach the tests that run after this
  // one.
  unsetenv("TZ");
  tzset();
}

TEST_F(TournamentTest, ADamagedLeaderboardCountsAsNone) {
  Start();
  Join();
  EXPECT_EQ(Cache().GetCachedLeaderboard()->leaderboard.size(), 3u);
  // Breaks off in the middle of a name, so it can't be parsed.
  engine::Prefs::Set("Leaderboard", R"({"Leaderboard":[{"Name":)");
  // Without network the backend can't replace the damaged board.
  backend.isOnline = false;
  Start();
  Loop::RunFor(4);
  // Only the player's own row is left.
  EXPECT_EQ(Model().Leaderboard().size(), 1u);
  // The place stays the third from the join, though two trophies would draw level with Ben.
  EXPECT_EQ(Win()->me.score, (ScoreData{2, 3})) << "nobody knows whom that overtakes";
}

}  // namespace
}  // namespace game
