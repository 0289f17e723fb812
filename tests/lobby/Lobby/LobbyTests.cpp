#include "engine/device/Device.h"
#include "engine/widgets/Text.h"
#include "engine/widgets/Toggle.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/lobby/Lobby/Infrastructure/StarLevelOfferResult.h"
#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"
#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Player;

class Lobby : public WholeGame {
 protected:
  void Enter(engine::Vector2 screen = {1080, 1920}) {
    Start(screen);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);  // the curtain opens
  }
  // The journey goes on as if the player had won its next level, and the lobby comes back.
  void Win() {
    WinLevels(1);
    EnterLobbyAfterWin();
  }
  static std::string TextOf(const char* node) { return Player::Find(node).Get<engine::Text>()->GetText(); }
};

TEST_F(Lobby, OnTheFirstDayIsABeginning) {
  Enter();
  Player::Shoot("lobby-first-day");
  EXPECT_EQ(TextOf("playText"), "Level 1");
  EXPECT_TRUE(Player::IsThere("roadBegin"));
  EXPECT_FALSE(Player::IsThere("comingSoonView")) << "two cards tell already what is to come";

  int games = 0;
  const auto opened = Service<INavigation>().OnOpenWindowHandler().Subscribe(
      [&](const Route& route) { games += route == NavigationRoutes::GameplayScene; });
  Player::Click("playButton");
  Player::Click("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  EXPECT_EQ(games, 1);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lobby, TheCharacterGoesOnAfterAWonLevel) {
  Enter({1080, 2340});
  Win();
  const auto place = [] { return Player::Find("Figure").GetRect().WorldPosition(); };
  const float before = place().x;
  Loop::RunFor(0.4);
  Player::Shoot("lobby-hop");
  Loop::RunFor(2);
  Player::Shoot("lobby-second-level");
  EXPECT_NEAR(place().x - before, 280, 2);
  EXPECT_NEAR(place().x, 540, 2);
  EXPECT_EQ(TextOf("playText"), "Level 2");
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lobby, TheNoticeNeverPointsBackAtWhatIsAhead) {
  Enter();
  WinLevels(7);  // the next level is the first hard one
  EnterLobbyAfterWin();
  Loop::RunFor(2);
  EXPECT_EQ(Player::Find("upcomingFeaturesPreviewView/tail").GetRect().LocalScale().x, 1);
}

TEST_F(Lobby, ExplainsNothingMoreToWhoGoesOn) {
  std::erase(knownLessons, TutorialType::Profile);
  Enter();
  WinLevels(2);
  Win();
  Loop::RunFor(0.7);  // the character has landed, and the lesson would begin
  Player::Click("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(3);
  EXPECT_FALSE(Player::IsThere("ProfileTutorialPopupView"));
  EXPECT_FALSE(Service<ITutorialService>().IsTutorialCompleted(TutorialType::Profile));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Lobby, OffersNothingToPlayWhereTheLanguageHasNoLevels) {
  Enter();
  const std::string name = "LevelLocalizationENCollection";
  const std::string texts =
      ParseConfiguration(*FindConfigurationSchema(name), R"([{"id": "none"}])")->SerializeAsString();
  auto& collection = TheGame().Project().Resolve<IConfigurationConsumer>(name);
  collection.AddConfigurationData({{"none", texts}});
  collection.ConsumeConfigurationData({"none", texts});
  Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
  Loop::Step();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  Player::Shoot("lobby-no-levels");
  EXPECT_FALSE(Player::IsThere("playText"));
  EXPECT_NEAR(Player::Find("Label").GetRect().WorldPosition().x, 540, 1) << "the words are in sight";
}

TEST_F(Lobby, SettingsActAtOnceAndANewLanguageBringsTheLobbyBack) {
  const engine::DeviceRecorder device;
  Enter();
  Player::Click("settingButton");
  Loop::RunFor(1);
  Player::Shoot("lobby-settings");
  EXPECT_TRUE(Service<IUserProfileSettings>().IsVibrationOn());
  Player::Click("Haptic/switch");
  EXPECT_FALSE(Service<IUserProfileSettings>().IsVibrationOn());
  Player::Click("userId");
  EXPECT_EQ(device.actions.back(), "clipboard " + Service<IUserProfileSettings>().UserId());

  Player::Click("changeLanguageBtn");
  Loop::RunFor(1);
  Player::Shoot("lobby-languages");
  Player::Drag({540, 800}, {540, 1500});
  Loop::RunFor(2);
  for (const auto& root : engine::Scenes::Roots())
    for (const auto& text : root->GetAllBelow<engine::Text>())
      if (text->GetText() == "Українська") Player::Press(text->GetRect().WorldPosition());
  Player::Click("selectButton");
  Loop::RunFor(0.5);
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(2);
  Player::Shoot("lobby-uk");
  EXPECT_EQ(TextOf("playText"), "Рівень 1");
  EXPECT_FALSE(Player::IsThere("settingsWindow"));
  EXPECT_EQ(Errors(), Lines());
}

struct Answer {
  std::optional<StarLevelOfferResult> value;
};

class StarOffer : public Lobby {
 protected:
  // Opens the offer, and returns what its caller will hear.
  std::shared_ptr<Answer> Offer() {
    const auto answer = std::make_shared<Answer>();
    JourneyLevelModel level;
    level.levelId = "night";
    level.levelNumber = 7;
    level.levelType = LevelType::Star;
    level.cipherType = CipherType::CrystalColor;
    const auto ask = [](INavigation& navigation, JourneyLevelModel model, std::shared_ptr<Answer> to) -> Task<> {
      const NavigationOptions options({{kJourneyLevelModelParameter, model}});
      to->value = co_await navigation.NavigateAndWaitForAnswer(NavigationRoutes::StarLevelOfferPopup,
                                                               StarLevelOfferResult::Declined, options);
    };
    ask(Service<INavigation>(), level, answer).Forget();
    Loop::RunFor(1);
    return answer;
  }
};

TEST_F(StarOffer, IsDeclinedWithTwoTaps) {
  Enter();
  const auto answer = Offer();
  Player::Shoot("lobby-star-offer");
  Player::Click("closeButton");
  Loop::RunFor(1);
  Player::Shoot("lobby-star-offer-skip");
  EXPECT_FALSE(answer->value);
  Player::Click("closeButton");
  Loop::RunFor(1);
  EXPECT_EQ(answer->value, StarLevelOfferResult::Declined);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(StarOffer, IsAcceptedWithOneTap) {
  Enter();
  const auto answer = Offer();
  Player::Click("playButtonIconObject");
  Loop::RunFor(1);
  EXPECT_EQ(answer->value, StarLevelOfferResult::Accepted);
}

}  // namespace
}  // namespace game
