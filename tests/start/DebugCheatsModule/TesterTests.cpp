#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/platform/IOptionsPanel.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferDataService.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/DailyMissionOfferData.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/ProfileModule/Infrastructure/IProfileInventoryManager.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/player/UserProfile/Infrastructure/TournamentData.h"
#include "game/player/UserProfile/Infrastructure/UserData.h"
#include "tests/App/Play.h"
#include "tests/events/SmallFair.h"

namespace game {
namespace {

using engine::PanelOption;
using engine::Player;
using testing::HasSubstr;

// Somebody who opened the game with the link of the panel, and looks at what its options do.
class Tester : public Play {
 protected:
  Tester() { engine::Device::Info().isDevelopment = true; }
  ~Tester() override { engine::Device::Info().isDevelopment = false; }

  void Open() { Start({1080, 1920}, {"com.phrasewalk.game://debugTools?debug_panel=enabled&localtime=true", "", ""}); }
  void OpenInLobby() {
    Open();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  }

  std::shared_ptr<PanelOption> Find(const std::string& category, const std::string& label) {
    for (const auto& option : Service<engine::IOptionsPanel>().GetOptions())
      if (option->category == category && option->label == label) return option;
    return nullptr;
  }
  void Run(const std::string& category, const std::string& label, double seconds = 0.1) {
    const auto option = Find(category, label);
    ASSERT_TRUE(option) << category << ": " << label;
    option->run();
    Loop::RunFor(seconds);
  }
  void Set(const std::string& category, const std::string& label, const PanelOption::Value& value) {
    const auto option = Find(category, label);
    ASSERT_TRUE(option) << category << ": " << label;
    option->set(value);
  }
  std::string Shown(const std::string& category, const std::string& label) {
    const auto option = Find(category, label);
    return option ? std::get<std::string>(option->get()) : "nothing";
  }
  int Choose(const std::string& category, const std::string& label, const std::string& choice) {
    const auto& choices = Find(category, label)->choices;
    const int place = static_cast<int>(std::ranges::find(choices, choice) - choices.begin());
    Set(category, label, place);
    return place;
  }
  std::vector<std::string> Outcomes() {
    std::vector<std::string> labels;
    for (const auto& option : Service<engine::IOptionsPanel>().GetOptions())
      if (option->category == "Gameplay Outcome") labels.push_back(option->label);
    return labels;
  }
  // What greets the player in the lobby, one popup after another.
  void CloseAll() {
    for (int popups = 0; popups < 30; ++popups) {
      const auto popup = Service<INavigation>().GetCurrentWindow();
      if (!popup || *popup == NavigationRoutes::LobbyScene || !Player::IsThere("Window/closeButton")) return;
      Player::Click("Window/closeButton");
      Loop::RunFor(1.5);
    }
  }
};

TEST_F(Tester, ComesToLevelTwentyWinsLosesAndBeginsAnew) {
  OpenInLobby();
  EXPECT_EQ(Outcomes(), Lines());
  Run("Tutorial", "Complete All");
  Set("Journey Progress", "Current Level", 20);
  Run("Journey Progress", "Set Total Level", 3);
  ASSERT_TRUE(ReachState(GameState::Lobby));
  CloseAll();
  Player::Shoot("tester-level-20");
  EXPECT_EQ(Service<ILevelProgressManager>().CurrentLevel(), 20);

  for (const char* lesson : {"SingleLocker", "DoubleLocker"}) {
    Choose("Tutorial", "Select Tutorial Type", lesson);
    Run("Tutorial", "Reset Tutorial");
  }
  Player::Click("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(3);
  EXPECT_EQ(Level().levelNumber, 20);
  EXPECT_TRUE(Player::IsThere("TutorialIntroPopupView")) << "the lesson about locks comes again";
  PassLessons();
  EXPECT_EQ(Outcomes(), (Lines{"Win", "Win Picture", "Lose"}));
  const int lamps = Lamps();
  Run("Booster Actions", "Add Open Letter xN");
  EXPECT_EQ(Lamps(), lamps + 30);
  Run("Booster Actions", "Reset Open Letter");
  EXPECT_EQ(Lamps(), 0);
  Run("Booster Actions", "Add Open Letter xN");
  Run("Gameplay Outcome", "Win");
  ASSERT_TRUE(ReachState(GameState::Completed, 10));
  EXPECT_EQ(Outcomes(), Lines());
  Loop::RunFor(4);
  EXPECT_EQ(Service<ILevelProgressManager>().CurrentLevel(), 21);
  Player::Click("nextButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(3);
  CloseAll();
  Player::Click("playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(3);
  Run("Gameplay Outcome", "Lose", 4);
  Player::Shoot("tester-lost");

  Run("ProfileItems", "Remove all items");
  const std::string item = Find("ProfileItems", "Choose item")->choices.back();
  Choose("ProfileItems", "Choose item", item);
  Run("ProfileItems", "Give Item");
  EXPECT_TRUE(Service<IProfileInventoryManager>().IsItemReceived(item));
  Run("ProfileItems", "Remove Item");
  EXPECT_FALSE(Service<IProfileInventoryManager>().IsItemReceived(item));

  const int kept = Lamps();
  const std::string account = Service<IUserProfile>().UserId();
  {
    const engine::DeviceRecorder device;
    Run("UserProfile", "Reset User Profile", 0);
    EXPECT_EQ(device.actions.back(), "quit");
  }
  End();
  const std::string preferences = engine::Files::Read(DataFolder() + "/preferences.json").value();
  EXPECT_EQ(std::ranges::count(preferences, ':'), 4) << "only the account and a checksum are left in " << preferences;
  knownLessons.clear();
  Open();
  ASSERT_TRUE(ReachState(GameState::Gameplay)) << "a new player begins in the first level";
  EXPECT_EQ(Service<ILevelProgressManager>().CurrentLevel(), 1);
  EXPECT_EQ(Service<IUserProfile>().UserId(), account);
  EXPECT_EQ(Lamps(), kept);
  EXPECT_EQ(Errors(), Lines());

  engine::Device::Info().isDevelopment = false;
  Open();
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  engine::Input::KeyPressed(engine::Input::Key::Panel);
  Loop::Step();
  EXPECT_FALSE(Player::IsThere("OptionsPanelView"));
  EXPECT_TRUE(Service<engine::IOptionsPanel>().GetOptions().empty());
}

TEST_F(Tester, ReadsWhatTheOptionsTell) {
  OpenInLobby();
  const auto tells = [this](const char* category, const char* label, Lines lines) {
    const size_t before = log.Lines().size();
    Run(category, label, 0);
    for (const std::string& line : lines) EXPECT_TRUE(log.Has(line)) << label << " should say " << line;
    EXPECT_GE(log.Lines().size(), before + lines.size()) << label;
  };
  Set("Levels", "Enter level number", 3);
  tells("Levels", "Get Journey Levels", {"Levels Invalid count. Ensure count is greater than 0."});
  Set("Levels", "Enter count", 4);
  tells("Levels", "Get Journey Levels", {"Levels Journey Levels:"});
  tells("Levels", "Create Level By Language Code", {"Levels Level data: ", "LevelNumber: 3"});
  Set("Line Braker", "Enter phrase", std::string("A quiet star finds home"));
  tells("Line Braker", "Break Into Lines", {"A quiet", "star finds"});
  Choose("Encryption Number Shift", "Choose language", "en");
  tells("Encryption Number Shift", "Encrypt", {"Some letters are not in alphabet en in phrase "});
  Set("Encryption Number Shift", "Enter phrase", std::string("ab1"));
  tells("Encryption Number Shift", "Encrypt", {"Phrase is in alphabet", "a -> ", "1 -> Not a letter"});
  tells("Config Validator", "Validate All",
        {"Config Validator Validating all collections...", "Config Validator Validating localization GB collection...",
         "Config Validator Validation passed with no errors."});
  tells("Multiplayer Config Validator", "Validate Tournaments Collection",
        {"Multiplayer Config Validator Validation passed with no errors."});
  tells("Firebase", "Trigger Fake Crashlytics Event", {"This is a simulated Crashlytics exception for testing."});

  for (const auto& [category, label, told] : std::vector<std::tuple<const char*, const char*, const char*>>{
           {"Firebase", "Trigger Fake Firebase Analytics Event", "debug_fake_event"},
           {"Advertisement", "Show Mediation Debugger", "Debugger"},
           {"Haptic Presets", "Warning Preset", "Haptic"}}) {
    const int before = Told(told);
    Run(category, label);
    EXPECT_EQ(Told(told), before + 1) << label;
  }
  Set("Advertisement", "Rewarded Ads Enabled", false);
  EXPECT_FALSE(Service<IRewardedAdFacade>().IsEnabled());

  const auto text = [](const std::string& id, const std::string& source) {
    return R"({"id": ")" + id +
           R"(", "quoteShort": "A cat", "quoteFull": "A cat", "cipherIndices": [0], "copyright": ")" + source + R"("})";
  };
  Configure(TheGame().Project(), "LevelLocalizationENCollection",
            "[" + text("first", "") + "," + text("second", "A friend") + "," + text("third", "") + "]");
  tells("Config Validator", "Validate Localization EN Collection",
        {"Config Validator Validation errors(2):\nCopyright cannot be null or empty for Level Id: first.\n"
         "Copyright cannot be null or empty for Level Id: third.\n"});
}

TEST_F(Tester, SeesMissionsResetForGood) {
  OpenInLobby();
  WinLevels(12);
  EnterLobbyAfterWin();
  const auto saved = [this] { return Service<IUserProfile>().Get<DailyMissionOfferData>(); };
  ASSERT_FALSE(saved().goals.empty());
  Service<ISceneTransitionService>().Navigate(NavigationRoutes::GameplayScene).Forget();
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Service<IUserProfile>().Change<DailyMissionOfferData>([](auto& data) { data.collectedCount = 5; });
  const auto isBegun = [](const GoalData& goal) { return goal.goalProgress + goal.goalPending > 0; };
  ASSERT_TRUE(std::ranges::any_of(saved().goals, isBegun));
  Run("Daily Missions Offer", "Reset Daily Missions Progress");
  EXPECT_TRUE(std::ranges::none_of(saved().goals, isBegun)) << "also in the middle of a level";
  WinLevels(1);
  EXPECT_EQ(saved().collectedCount, 0);
  End();
  OpenInLobby();
  EXPECT_EQ(saved().collectedCount, 0);
}

TEST_F(Tester, FindsThePictureOfALevelTheyJumpTo) {
  OpenInLobby();
  Run("Tutorial", "Complete All");
  Set("Journey Progress", "Current Level", 22);
  Run("Journey Progress", "Set Total Level", 3);
  CloseAll();
  EnterLevel();
  Player::Shoot("tester-picture");
  EXPECT_TRUE(Level().picture);
}

TEST_F(Tester, EndsAHolidayInTenSeconds) {
  constexpr char kGroup[] = "HolidayStoryEvent";
  OpenInLobby();
  Run("Tutorial", "Complete All");
  EXPECT_FALSE(Find(kGroup, "Set Event End Time"));
  PlaySmallFair(TheGame().Project());
  EXPECT_EQ(Shown(kGroup, "State"), "EventInProgress");
  Set(kGroup, "Chapter Number", 9);
  EXPECT_EQ(std::get<int>(Find(kGroup, "Chapter Number")->get()), 2);
  Set(kGroup, "Chapter Number", 1);
  Set(kGroup, "Completed Levels", 0);
  Run(kGroup, "Set Completed Levels");
  EXPECT_EQ(Service<IHolidayStoryEventService>().ActiveStoryEvent()->LevelsCompleted(), 1);

  const auto& currencies = Service<ICurrencyManager>();
  const int items = currencies.GetAmountById("currency/holiday");
  Run(kGroup, "Add Currency Items");
  EXPECT_EQ(currencies.GetAmountById("currency/holiday"), items + 10);
  Run(kGroup, "Reset Currency Items");
  EXPECT_EQ(currencies.GetAmountById("currency/holiday"), 0);

  Set(kGroup, "Event End Time (Unix Seconds)", 10);
  Run(kGroup, "Set Event End Time", 8);
  EXPECT_EQ(Shown(kGroup, "State"), "EventInProgress");
  Loop::RunFor(4);
  EXPECT_EQ(Shown(kGroup, "State"), "EventEnded");
}

TEST_F(Tester, FindsTheOptionsFoldedBehindTheirKey) {
  hasAds = true;
  OpenInLobby();
  engine::Input::KeyPressed(engine::Input::Key::Panel);
  Loop::RunFor(0.1);
  Player::Shoot("tester-panel");
  const auto& rows = Player::Find("OptionsPanelView/ScrollView/viewport/content");
  const auto tap = [](const SceneObject& object) {
    Player::Press(object.GetRect().ToWorld(object.GetRect().Bounds().Center()));
  };
  EXPECT_EQ(rows.ChildCount(), 21) << "a heading for each category that has options in the lobby";
  tap(rows.Child(0));
  Loop::Step();
  Player::Shoot("tester-panel-open");
  tap(*rows.Child(2).Find("button"));
  EXPECT_FALSE(Service<IInterstitialAdFacade>().IsAdEnabled());
  EXPECT_TRUE(Service<IBannerAdFacade>().IsAdEnabled());
  engine::Input::KeyPressed(engine::Input::Key::Panel);
  Loop::Step();
  EXPECT_FALSE(Player::IsThere("OptionsPanelView"));
}

TEST_F(Tester, DrawsADuel) {
  OpenInLobby();
  Run("Tutorial", "Complete All");
  Service<ISceneTransitionService>().Navigate(NavigationRoutes::MultiplayerGameplayScene).Forget();
  ASSERT_TRUE(Reach("BoostersSelectionPopupView"));
  Loop::RunFor(5);
  Player::Click("Cupboard/HorizontalGroup/boosterRollerPanelViews/activateBoosterButton");
  Loop::RunFor(0.5);
  Player::Click("startGameButton");
  ASSERT_TRUE(Reach("GameplayMultiplayerPopupView"));
  EXPECT_EQ(Outcomes(), (Lines{"Win", "Lose", "Draw"}));
  // One that comes during a move is lost.
  for (int i = 0; i < 30 && !Player::IsThere("GameplayMultiplayerResultPopupView"); ++i)
    Run("Gameplay Outcome", "Draw", 2);
  Loop::RunFor(3);
  Player::Shoot("tester-draw");
  EXPECT_EQ(Told("draw"), 1);
}

TEST_F(Tester, FillsAChapterAndEndsTheStory) {
  constexpr char kGroup[] = "StoryEvent";
  const auto story = [this] { return Service<IStoryEventService>().ActiveStoryEvent(); };
  OpenInLobby();
  Run("Tutorial", "Complete All");
  Set("Journey Progress", "Current Level", 20);
  Run("Journey Progress", "Set Total Level", 3);
  for (int visits = 0; visits < 4 && Shown(kGroup, "State") != "EventInProgress"; ++visits) {
    CloseAll();
    EnterLobbyAfterWin();
    Loop::RunFor(4);
  }
  ASSERT_EQ(Shown(kGroup, "State"), "EventInProgress");
  const StoryEventChapterModel first = story()->chapters.at(0);
  Set(kGroup, "Completed Levels", first.totalLevels);
  Run(kGroup, "Set Completed Levels");
  EXPECT_EQ(story()->GetLastCompletedChapter()->chapterNumber, 1);
  Set(kGroup, "Event End Time (Unix Seconds)", 10);
  Run(kGroup, "Set Event End Time", 12);
  EXPECT_EQ(Shown(kGroup, "State"), "EventEnded");

  const engine::DeviceRecorder device;
  Run(kGroup, "Reset Event Progress", 0);
  EXPECT_EQ(device.actions.back(), "quit");
  OpenInLobby();
  EXPECT_EQ(Service<IUserProfile>().Get<StoryEventData>().eventProgressData.levelsCompleted, 0);
  EXPECT_NE(Shown(kGroup, "State"), "EventEnded");

  const std::string account = Service<IUserProfile>().UserId();
  Run("General", "Reset Player Prefs");
  Open();
  ASSERT_TRUE(Loop::RunUntil([this] { return Service<IUserProfile>().Inited(); }));
  EXPECT_NE(Service<IUserProfile>().UserId(), account);
}

TEST_F(Tester, SeesThePopupsOfAHoliday) {
  constexpr char kGroup[] = "HolidayStoryEvent";
  OpenInLobby();
  Run("Tutorial", "Complete All");
  SmallFair fair;
  fair.name = "Halloween";
  PlaySmallFair(TheGame().Project(), fair);
  for (const auto& [label, popup] : std::vector<std::pair<std::string, Route>>{
           {"Show Welcome Popup", NavigationRoutes::HolidayStoryEventWelcomePopup},
           {"Show Event End Popup", NavigationRoutes::HolidayStoryEventEndPopup},
           {"Show Time Is Up Popup", NavigationRoutes::HolidayStoryEventTimeIsUpPopup},
           {"Show Time Is Up Proposal Popup", NavigationRoutes::HolidayStoryEventTimeIsUpProposalPopup}}) {
    Run(kGroup, label, 2);
    EXPECT_TRUE(Service<INavigation>().TryToClose(popup)) << label;
    Loop::RunFor(1);
  }
  const int lamps = Lamps();
  Set(kGroup, "Rewards Chapter Number", 2);
  Run(kGroup, "Give Rewards For Chapter", 3);
  EXPECT_EQ(Lamps(), lamps + 3);
  EXPECT_TRUE(Service<INavigation>().IsOpen(NavigationRoutes::HolidayStoryEventRewardPopup));
}

TEST_F(Tester, SetsTimersDaysAndSegments) {
  OpenInLobby();
  Run("Tutorial", "Complete All");
  Set("Journey Progress", "Current Level", 20);
  Run("Journey Progress", "Set Total Level", 3);
  CloseAll();
  Run("NoAdsTemporaryOffer", "Set Offer Timer");
  EXPECT_EQ(Shown("NoAdsTemporaryOffer", "OfferType"), "Special");
  EXPECT_EQ(Shown("NoAdsTemporaryOffer", "Timer"), "10");
  Loop::RunFor(12);
  EXPECT_EQ(Shown("NoAdsTemporaryOffer", "OfferType"), "Standard");

  const auto& days = Service<IDailyChallengeOfferDataService>();
  for (const auto& [label, value] : {std::pair("Year", 2026), std::pair("Month", 2), std::pair("Day", 31)})
    Set("DailyChallenge", label, value);
  EXPECT_THROW(Find("DailyChallenge", "Complete Day")->run(), std::out_of_range);
  Run("DailyChallenge", "Complete Month");
  EXPECT_TRUE(days.IsMonthCompleted(2026, 2));
  Run("DailyChallenge", "Reset Month");
  EXPECT_FALSE(days.IsMonthCompleted(2026, 2));

  const std::string store = Find("InAppPurchase", "Current Segment")->choices.back();
  Choose("InAppPurchase", "Current Segment", store);
  Run("InAppPurchase", "Select Segment");
  EXPECT_EQ(Service<IUserProfile>().Get<StoreGeneralData>().segment, store);
  Service<IUserProfile>().Change<TournamentData>([](auto& data) { data.playedTournaments = 3; });
  Run("Tournament", "Reset cache");
  EXPECT_EQ(Service<IUserProfile>().Get<TournamentData>().playedTournaments, 0);

  const engine::DeviceRecorder device;
  Run("UserProfile", "Select Segment");
  EXPECT_TRUE(Loop::RunUntil([&] { return !device.actions.empty(); }, 20));
  EXPECT_TRUE(log.Has("Configs for segment " + *Service<IUserProfile>().Get<UserData>().segmentName));
}

}  // namespace
}  // namespace game
