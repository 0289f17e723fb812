/*
 * Plays the tournament through the screens a player sees, from the locked widget over welcome,
 * joining and board to the result. The tests click, win and lose levels in the running game, and
 * compare the texts on screen with the trophies in the model. Each total follows from the streak:
 * one trophy for the first two wins in a row, two from the third on, three from the sixth. The
 * steps build on each other, so a popup left open or a level won too many changes what comes
 * after.
 */
#include "engine/widgets/Text.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Player;

// A tournament as players meet it.
class TournamentInPlay : public Play {
 protected:
  // Nobody has told the player of tournaments.
  void StartAtLevel(int completedLevels) {
    // Lessons and level count can be set only while a game runs, so the first round stores them
    // and the second starts with them.
    for (int start = 0; start < 2; ++start) {
      Start();
      ASSERT_TRUE(ReachState(GameState::Lobby));
      for (const TutorialType known :
           {TutorialType::DailyMissionOffer, TutorialType::DailyChallengeOfferLobby, TutorialType::Profile})
        Service<ITutorialManager>().CompleteTutorialAndGiveReward(known);
      Service<ILevelProgressManager>().SetTotalCompletedLevels(completedLevels);
    }
    Loop::RunFor(2);
    WelcomeWhoWasWon();
  }
  void WinLevel() {
    EnterLevel();
    Solve();
    BackToLobby();
  }
  static std::string TextOf(const char* name) { return Player::Find(name).Get<engine::Text>()->GetText(); }
  int64_t Trophies() { return Model().CurrentPlayer()->score.trophiesCount; }
  ITournamentSessionModel& Model() { return Service<ITournamentSessionModel>(); }
};

TEST_F(TournamentInPlay, LeadsFromItsWelcomeToItsResultAndTheNextOne) {
  // One level short: the next win brings the welcome, and the one after it joins.
  StartAtLevel(9);
  Player::Shoot("tournament-1-locked");
  EnterLevel();
  Solve();
  BackToLobby();
  ASSERT_TRUE(Reach("TournamentWelcomePopupView", 5));
  Loop::RunFor(0.5);
  Player::Click("TournamentWelcomePopupView/Window/closeButton");
  Loop::RunFor(1.5);
  Player::Shoot("tournament-2-waiting");

  EnterLevel();
  Solve();
  EXPECT_FALSE(Player::IsThere("TournamentWinPopupFrameView")) << "the first win only joins";
  BackToLobby();
  Loop::RunFor(1);
  Player::Shoot("tournament-3-way-in");
  Player::Click("TournamentWidgetView");
  Loop::RunFor(1);
  const std::string next = "InteractableTutorialItemView/Window/button";
  for (int i = 1; i <= 3; ++i) {
    Player::Shoot("tournament-4-lesson-" + std::to_string(i));
    // The first two taps lead on to the next lesson. The last one, after the loop, ends them.
    if (i < 3) TapAndStayDark(next);
  }
  Player::Click(next);
  Loop::RunFor(1);
  Player::Click("closeButton");
  Loop::RunFor(1);
  EXPECT_FALSE(Player::IsThere("tournamentScrollPopupView"));

  // Here i is the length of the streak with the coming win, as the join was the first.
  for (int i = 2; i <= 6; ++i) {
    EnterLevel();
    Solve();
    // The multiplier shows only from the third win on, because the first two are worth a single
    // trophy.
    EXPECT_EQ(Player::IsThere("multiplayerText"), i > 2);
    if (i == 4) {
      Player::Shoot("tournament-5-band");
      // What the fourth win alone is worth. The total is 1 + 1 + 2 + 2 = 6 by then.
      EXPECT_EQ(TextOf("scoreText"), "2");
    }
    BackToLobby();
  }
  EXPECT_EQ(Trophies(), 1 + 1 + 2 + 2 + 2 + 3);
  Player::Click("TournamentWidgetView");
  Loop::RunFor(1);
  Player::Shoot("tournament-6-board");
  Player::Click("leadersViewsPool/giftButton");
  Loop::RunFor(0.4);
  Player::Shoot("tournament-7-gift");
  EXPECT_TRUE(Player::IsThere("Tooltip/Bubble"));
  EXPECT_EQ(Errors(), Lines());

  // The time runs out while the board is open.
  engine::Clock::Set(engine::Clock::UtcNow() + std::chrono::hours(72));
  // Nobody closes the board: the result has to take its place by itself.
  ASSERT_TRUE(Reach("TournamentEndPopupView", 20));
  EXPECT_FALSE(Player::IsThere("tournamentScrollPopupView"));
  Loop::RunFor(1);
  Player::Click("tapButton");
  EXPECT_TRUE(Loop::RunUntil([this] { return Model().State() == EventState::Waiting; }, 20));
}

TEST_F(TournamentInPlay, ASecondChanceKeepsTheStreak) {
  StartInLobby();
  Service<ILevelProgressManager>().SetTotalCompletedLevels(11);
  // A second start, so that the game begins with the eleven levels set just before.
  StartInLobby();
  Loop::RunFor(2);
  WelcomeWhoWasWon();
  for (int i = 0; i < 3; ++i) WinLevel();
  EXPECT_EQ(Trophies(), 1 + 1 + 2);

  EnterLevel();
  // Three mistakes lose the level, and only reviving keeps the streak of three.
  MakeMistakes(3);
  ASSERT_TRUE(Reach("GameLosePopupView", 5));
  Loop::RunFor(1);
  Player::Click("reviveButton");
  ASSERT_TRUE(Reach("TournamentStreakSavedPopupView", 5));
  Loop::RunFor(0.8);
  Player::Shoot("tournament-8-saved");
  // The streak is still three wins long, so the next win is worth two and makes 4 + 2.
  EXPECT_EQ(TextOf("multiplayerText"), "x2");
  Player::Click("TournamentStreakSavedPopupView/Window/closeButton");
  Loop::RunFor(1);
  Solve();
  BackToLobby();
  EXPECT_EQ(Trophies(), 4 + 2);

  EnterLevel();
  // A restart gives the streak up, unlike a revival, so the win after it is worth one again.
  Service<IRestartLevelService>().Restart(Level().levelType);
  Loop::RunFor(2);
  PassLessons();
  Solve();
  BackToLobby();
  EXPECT_EQ(Trophies(), 4 + 2 + 1) << "a level that is begun anew begins a new streak";
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
