#include "engine/widgets/Text.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Player;

using MissionsInLobby = WholeGame;

TEST_F(MissionsInLobby, AreIntroducedAndPaid) {
  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_FALSE(Player::IsThere("tutorialOutline"));
  Service<ITutorialManager>().CompleteTutorialAndGiveReward(TutorialType::DailyChallengeOfferLobby);
  WinLevels(4);
  EnterLobbyAfterWin();
  ASSERT_TRUE(Reach("Window/closeButton"));
  Loop::RunFor(1);
  Player::Shoot("missions-welcome");
  Player::Click("Window/closeButton");
  Loop::RunFor(1);
  Player::Shoot("missions-tutorial-1");
  Player::Press(Player::Find("tutorialOutline").GetRect().WorldPosition());
  Loop::RunFor(1);
  Player::Shoot("missions-tutorial-2");
  Player::Press(Player::Find("foldCorner").GetRect().WorldPosition());
  Loop::RunFor(1);
  Player::Shoot("missions-tutorial-3");
  Player::Click("foldButton");
  Loop::RunFor(0.5);
  EXPECT_TRUE(Player::IsThere("expandedGoals"));
  Player::Click("playButton");
  Loop::RunFor(0.5);
  EXPECT_FALSE(Player::IsThere("expandedGoals")) << "a tap beside the open card only folds it";
  EXPECT_EQ(Told("daily goals action"), 4);
  Player::Click("timerHintButton");
  Loop::RunFor(0.5);
  Player::Shoot("missions-hint");

  const int lamps = Lamps();
  WinLevels(2);
  PlayFor(5);
  EnterLobbyAfterWin();
  // First comes what the levels brought: a lamp and a character.
  ASSERT_TRUE(Reach("ProfileRewardStatusPopupView"));
  Loop::RunFor(1);
  EXPECT_EQ(Lamps(), lamps + 1);
  Player::Click("ProfileRewardStatusPopupView/Window/closeButton");
  Loop::RunFor(2);
  Player::Shoot("missions-gift-flies");
  Loop::RunFor(5);
  Player::Shoot("missions-done");
  EXPECT_EQ(Lamps(), lamps + 2);
  EXPECT_EQ(Told("daily goals achived"), 1);
  EXPECT_EQ(Told("\"placement\":\"DailyMissionOffer\""), 1);

  Service<ITimeProviderSwitcher>().SwitchToLocal();
  const auto today = std::chrono::floor<std::chrono::days>(engine::Clock::LocalNow());
  engine::Clock::Set(engine::Clock::ToUtc(today + std::chrono::days(1)));
  Loop::RunFor(2);
  Player::Shoot("missions-new-day");
  EXPECT_EQ(Player::Find("progressText").Get<engine::Text>()->GetText(), "<style=af>0</style>/3");
  EXPECT_FALSE(Player::IsThere("Collected"));
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
