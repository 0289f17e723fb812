#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "tests/App/Play.h"
#include "tests/events/SmallFair.h"

namespace game {
namespace {

using engine::Player;

// The lobby for a thumb that is quicker than what opens there.
class Thumb : public Play {
 protected:
  // After so many won levels, when nobody has anything to tell any more.
  void EnterCalmLobby(int levelsWon, engine::Vector2 screen = {1080, 1920}) {
    StartInLobby(screen);
    WinLevels(levelsWon - Service<ILevelProgressManager>().CompletedLevels());
    EnterLobbyAfterWin();
    Loop::RunFor(3);
    WelcomeWhoWasWon();
  }
  void OpenSettings() {
    Player::Click("settingButton");
    Loop::RunFor(1);
  }
  // A payment that was pending goes through.
  void PayLate() {
    Service<IUserProfile>().Change<StoreGeneralData>([](auto& data) {
      data.purchasesHistory = {{"transaction", "hints5", "", "phrasewalk.hints5", "payment", "", true, true, true}};
    });
  }
  static bool SeesBothWithin(double seconds, const char* view, const char* other) {
    return Loop::RunUntil([&] { return Player::IsThere(view) && Player::IsThere(other); }, seconds);
  }
};

TEST_F(Thumb, ThatTapsOnBuysNothing) {
  const struct {
    const char* button;
    engine::Vector2 screen;
    bool hasAds;
  } places[] = {{"storeButtonView", {1080, 2160}, false},
                {"storeButtonView", {1080, 2400}, false},
                {"playButton", {1080, 1920}, true}};  // a card comes before the first ad
  for (const auto& place : places) {
    SCOPED_TRACE(testing::Message() << place.button << " at " << place.screen.y);
    hasAds = place.hasAds;
    EnterCalmLobby(7, place.screen);
    Loop::RunFor(30);  // until then there are no ads
    const int before = Told("Purchases.Buy");
    const engine::Rect& button = Player::Find(place.button).GetRect();
    const engine::Vector2 thumb = button.ToWorld(button.Bounds().Center());
    for (const double pause : {0.25, 0.25, 1.0}) {
      Player::Press(thumb);
      Loop::RunFor(pause);
    }
    EXPECT_EQ(Told("Purchases.Buy"), before);
    Player::Press(thumb);
    Loop::RunFor(0.5);
    EXPECT_EQ(Told("Purchases.Buy"), before + 1) << "who has seen the price can pay it";
  }
}

TEST_F(Thumb, ThatWasTooQuickForAGiftFindsItInTheNextLobby) {
  constexpr char kGift[] = "GiftOfferRewardPopupView";
  hasAds = true;
  EnterCalmLobby(6);
  Loop::RunFor(30);  // until then there are no ads
  WinLevels(1);
  PlayFor(5);
  EnterLobbyAfterWin();
  Loop::RunFor(1.2);
  Player::Click("playButton");
  Loop::RunFor(4);
  Player::Click("continueButton");  // past the card before the ad
  EXPECT_FALSE(Reach(kGift, 6)) << "it lay behind the ad";
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  EnterLobbyAfterWin();
  EXPECT_TRUE(Reach(kGift, 5));
}

TEST_F(Thumb, ReadsALessonBeforeAnythingElseOpens) {
  EnterCalmLobby(6);
  Service<ITutorialService>().ResetTutorial(TutorialType::DailyMissionOffer);
  EnterLobbyAfterWin();
  Loop::RunFor(0.4);
  OpenSettings();
  PayLate();
  Loop::RunFor(6);
  Player::Click("LobbySettingsPopupView/Window/closeBtn");  // both have waited for that
  EXPECT_FALSE(SeesBothWithin(10, "DailyMissionWelcomePopupView", "Thanks"));
  EXPECT_TRUE(Player::IsThere("DailyMissionWelcomePopupView"));
}

// The festival's finds fly first, so that the missions' gift is already on its way when the star level could be
// offered.
TEST_F(Thumb, SeesAGiftBeforeAStarLevel) {
  EnterCalmLobby(15);
  PlaySmallFair(TheGame().Project(), {.name = "Halloween"}, 1);
  WinLevels(1);
  PlayFor(5);
  EnterLobbyAfterWin();
  ASSERT_TRUE(Reach("flyingGift", 5));
  EXPECT_FALSE(SeesBothWithin(4, "StarLevelOfferPopupView", "flyingGift"));
  EXPECT_TRUE(Reach("StarLevelOfferPopupView", 5));
}

// Two that open in the lobby at the same time.
class Meetings;
struct Meeting {
  friend void PrintTo(const Meeting& meeting, std::ostream* out) { *out << meeting.name; }
  const char* name;
  void (Meetings::*begin)();  // ends when the first lies open, and the second is due
  const char* first;
  const char* closeButton;
  const char* second;
};

class Meetings : public Thumb, public testing::WithParamInterface<Meeting> {
 public:
  void CupEndsInStore() {
    EnterCalmLobby(11);
    Service<ITutorialService>().CompleteTutorial(TutorialType::StoryEventOfferLobby);
    EnterLevel();
    Solve();
    BackToLobby();
    SetNetwork([](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
      if (request.url.find("tournament") == std::string::npos) return std::nullopt;
      throw engine::HttpException(engine::HttpError::Connection, "no way");
    });
    engine::Clock::Set(engine::Clock::UtcNow() + std::chrono::hours(72));
    EnterLobbyAfterWin();
    Loop::RunFor(10);
    WelcomeWhoWasWon();
    GreetEvents();
    Loop::RunFor(3);  // the prize is being asked for
    OpenStore();
    SetNetwork(nullptr);
    ASSERT_TRUE(Loop::RunUntil([] { return Told("tournament ended") > 0; }));
  }
  void StarLevelIsNextAtAFestivalsEnd() {
    EnterCalmLobby(15);
    Service<ITutorialService>().CompleteTutorial(TutorialType::HolidayStoryEventAlbum);
    PlaySmallFair(TheGame().Project(), {.name = "Halloween"}, 3);
    WinLevels(1);
    EnterLobbyAfterWin();
    ASSERT_TRUE(Reach("StoryEventRewardPopupView", 10));  // what the album has opened for
    while (Player::IsThere("StoryEventRewardPopupView")) {
      Player::Click("StoryEventRewardPopupView/Window/continueButton");
      Loop::RunFor(1);
    }
  }
  void MissionsEndBeforeAStarLevel() {
    EnterCalmLobby(8);
    WinLevels(1);
    PlayFor(5);
    EnterLobbyAfterWin();
    ASSERT_TRUE(Reach("StarLevelOfferPopupView", 5));
  }
  void PaymentComesLate() {
    EnterCalmLobby(4);
    OpenSettings();
    PayLate();
  }
  void ThirdLevelIsNext() {
    EnterCalmLobby(2);
    OpenStore();
  }

 protected:
  void OpenStore() {
    Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
    Loop::RunFor(1);
  }
  // How often something comes into view within so many seconds, or is there already.
  static int Appearances(const char* view, double seconds) {
    int appearances = 0;
    bool wasThere = false;
    Loop::RunUntil(
        [&] {
          const bool isThere = Player::IsThere(view);
          appearances += isThere && !std::exchange(wasThere, isThere);
          return false;
        },
        seconds);
    return appearances;
  }
};

TEST_P(Meetings, LetOneGoBeforeTheOtherComesOnce) {
  const Meeting& meeting = GetParam();
  (this->*meeting.begin)();
  ASSERT_TRUE(Player::IsThere(meeting.first));
  EXPECT_EQ(Appearances(meeting.second, 15), 0);
  for (int tap = 0; tap < 3 && Player::IsThere(meeting.first); ++tap) {
    Player::Click(meeting.closeButton);
    Loop::RunFor(0.2);
  }
  EXPECT_EQ(Appearances(meeting.second, 15), 1);
}

constexpr char kCloseStore[] = "StorePopupView/Sheet/Window/closeButtons";
const Meeting kMeetings[] = {
    {"Cup", &Meetings::CupEndsInStore, "StorePopupView", kCloseStore, "TournamentEndPopupView"},
    {"StarLevel", &Meetings::StarLevelIsNextAtAFestivalsEnd, "StoryEventPopupView", "Corners/closeButton",
     "StarLevelOfferPopupView"},
    {"Gift", &Meetings::MissionsEndBeforeAStarLevel, "StarLevelOfferPopupView",
     "StarLevelOfferPopupView/Window/closeButton", "GiftOfferRewardPopupView"},
    {"Payment", &Meetings::PaymentComesLate, "LobbySettingsPopupView", "LobbySettingsPopupView/Window/closeBtn",
     "Thanks"},
    {"Hint", &Meetings::ThirdLevelIsNext, "StorePopupView", kCloseStore, "InteractiveHintTutorialItemView"},
};
INSTANTIATE_TEST_SUITE_P(InLobby, Meetings, testing::ValuesIn(kMeetings),
                         [](const auto& test) { return test.param.name; });

}  // namespace
}  // namespace game
