/*
 * Plays one long path through the profile with simulated clicks: lobby, tutorial, new nickname,
 * reward, and a further start to see what was kept. The steps build on each other, so their order
 * matters: the tutorial is clicked away before the nickname is edited, and the last start has to
 * find what the earlier one stored.
 */
#include "engine/platform/StandIn.h"
#include "engine/widgets/TextInput.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Loop;
using engine::Player;

class Profile : public WholeGame {
 protected:
  // Starts the game anew on each call. It has to return void, because ASSERT_TRUE returns from the
  // function it stands in.
  void EnterLobby() {
    Start();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  }
  // The second after the click gives its effects time to show before the next lookup.
  static void Tap(const std::string& path) {
    Player::Click(path);
    Loop::RunFor(1);
  }
};

TEST_F(Profile, IsFoundAfterTheThirdLevelAndKeptForTheNextDay) {
  // Takes the profile lesson out of the known ones so that its tutorial can still appear.
  std::erase(knownLessons, TutorialType::Profile);
  knownLessons.push_back(TutorialType::DailyMissionOffer);
  knownLessons.push_back(TutorialType::DailyChallengeOfferLobby);
  EnterLobby();
  EXPECT_FALSE(Player::IsThere("editContainer"));
  // The count is set in the running game but the tutorial is awaited after another start, so the
  // three levels must outlast the restart.
  Service<IJourneyProgressModel>().SetTotalCompleteLevels(3);
  Start();
  ASSERT_TRUE(Reach("ProfileTutorialPopupView/Window/closeButton", 60));
  Loop::RunFor(0.5);
  Player::Shoot("profile-tutorial-1");
  Tap("ProfileTutorialPopupView/Window/closeButton");
  Player::Shoot("profile-tutorial-2");
  Tap("profileButtonView/button");
  Player::Shoot("profile-tutorial-3");
  Tap("ProfileTutorialPopupView/closeButton");
  Player::Shoot("profile-tutorial-4");
  Tap("ProfileTutorialPopupView/closeButton");
  EXPECT_FALSE(Player::IsThere("ProfileTutorialPopupView"));

  Tap("nicknameEditComponent/editButton");
  // Erases until nothing is left, so that the saved name is exactly what is written next and not
  // an addition to the old one.
  while (!Player::Find("nicknameEditComponent/inputField").Get<engine::TextInput>()->GetText().empty())
    Player::Find("nicknameEditComponent/inputField").Get<engine::TextInput>()->Erase();
  Player::Write("Mara");
  Tap("nicknameEditComponent/saveButton");
  for (int i = 0; i < 3; ++i) Tap("adsComponent/button");
  Loop::RunFor(1);
  Player::Shoot("profile-robot-won");
  Tap("ProfileRewardStatusPopupView/Window/closeButton");
  Player::Shoot("profile-robot-there");
  Tap("ProfilePopupView/Window/closeButton");
  Player::Shoot("profile-lobby");
  EXPECT_TRUE(Player::IsThere("editContainer"));

  EnterLobby();
  EXPECT_EQ(Service<ICharacterController>().Nickname(), "Mara");
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
