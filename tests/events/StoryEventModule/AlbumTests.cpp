#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "tests/App/Play.h"
#include "tests/Configure.h"
#include "tests/TextRoom.h"

namespace game {
namespace {

using engine::Player;

// The story and the festival as the content has them.
class Albums : public Play {
 protected:
  // Enters the lobby with so many levels won, as often as it takes until the event has begun. The lessons of the albums
  // are still to come.
  void BeginEvent(IBaseStoryEventService& event, int levelsWon) {
    for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
      if (lesson != TutorialType::StoryEventAlbum && lesson != TutorialType::HolidayStoryEventAlbum &&
          lesson != TutorialType::HolidayStoryEventChapter)
        Service<ITutorialService>().CompleteTutorial(lesson);
    WinLevels(levelsWon);
    for (int visit = 0; visit < 4; ++visit) {
      EnterLobbyAfterWin();
      Loop::RunFor(6);
      if (event.State().Value() == StoryEventState::EventInProgress) return;
    }
    FAIL() << "the event has not begun";
  }

  // Taps, and lets the screen follow.
  static void Tap(const std::string& nodePath, double seconds = 1) {
    Player::Click(nodePath);
    Loop::RunFor(seconds);
  }
  static std::string Read(const std::string& nodePath) { return Player::Find(nodePath).Get<engine::Text>()->GetText(); }

  // Reads the four cards of an album's lesson; returns what the last one says.
  static std::string TakeLesson(const std::string& picture) {
    const std::string button = "InteractableTutorialItemView/Window/button";
    for (int card = 1; card <= 4; ++card) {
      Player::Shoot(picture + std::to_string(card));
      if (card < 4) TapAndStayDark(button);
    }
    const std::string last = Read("InteractableTutorialItemView/Window/Info");
    Tap(button);
    return last;
  }

  // How long a festival takes whoever wins one ordinary level and takes one free gift a day.
  static int DaysForAll(const HolidayStoryEventModel& festival) {
    int finds = festival.itemsAtStart, days = 0;
    for (const auto& chapter : festival.itemsNeededForLevels)
      for (const int price : chapter) {
        for (; finds < price; ++days)
          finds += festival.GetItemsCountForLevelType(LevelType::Basic) + festival.giftWidgetItems;
        finds -= price;
      }
    return days;
  }
  int Finds() { return Service<ICurrencyManager>().GetAmountById(CurrencyIds::Holiday); }

  IStoryEventLevelService& StoryLevels() {
    return TheGame().Project().Resolve<IStoryEventLevelService>(StoryEventType::Story);
  }
  IStoryEventLevelService& FestivalLevels() {
    return TheGame().Project().Resolve<IStoryEventLevelService>(StoryEventType::Holiday);
  }

  // From the open album through its next level back to it.
  void WinNextLevel() {
    Player::Click("actionButton");
    EXPECT_FALSE(Player::IsThere("notEnoughResourcesButton")) << "it is paid";
    ASSERT_TRUE(Loop::RunUntil([] { return !Player::IsThere("actionButton"); }, 10));
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(2);
    PassLessons();
    Solve();
    Player::Click("nextButton");
    ASSERT_TRUE(Reach("StoryEventPopupView", 10));
  }
};

TEST_F(Albums, StoryUnwrapsPieceByPiece) {
  StartInLobby();
  BeginEvent(Service<IStoryEventService>(), 13);
  ASSERT_FALSE(HasFatalFailure());
  Player::Shoot("story-welcome");
  Tap("StoryEventNewsPopupView/Window/closeButton");
  Tap("StoryEventWidgetView/openButton", 1.5);
  TakeLesson("story-lesson-");
  Player::Shoot("story-album");
  EXPECT_EQ(Read("actionButton/buttonText"), "Level 1");
  WinNextLevel();
  Loop::RunFor(3);
  Player::Shoot("story-album-1");
  EXPECT_EQ(Read("actionButton/buttonText"), "Level 2");
  WinNextLevel();
  for (int i = 0; i < 10; ++i) {
    Loop::RunFor(0.3);
    Player::Shoot("story-unwraps-" + std::to_string(i));
  }
  EXPECT_EQ(Read("actionButton/buttonText"), "Level 3");
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Albums, FestivalCostsFinds) {
  StartInLobby();
  IHolidayStoryEventService& festival = Service<IHolidayStoryEventService>();
  BeginEvent(festival, 15);
  ASSERT_FALSE(HasFatalFailure());
  EXPECT_LE(DaysForAll(*festival.ActiveHolidayEvent()), 21);
  // It ends at another time than the content says, as with an extra day.
  festival.SetEndEventTime(Service<IUserProfile>().Get<HolidayStoryEventData>().eventProgressData.eventEndTime -
                           5 * 86400);
  Loop::RunFor(3);
  GreetEvents();
  Tap("HolidayStoryEventWidgetView/openButton", 1.5);
  const std::string lesson = TakeLesson("festival-lesson-");
  const int64_t days = festival.ActiveStoryEvent()->timeLeft->Value() / 86400;
  EXPECT_EQ(lesson, "Days left after today: " + std::to_string(days) + ".");
  Loop::RunFor(1);
  Player::Shoot("festival-gift");
  Tap("continueButton", 2);
  EXPECT_EQ(Finds(), 10);
  WinNextLevel();
  Loop::RunFor(3);
  Player::Shoot("festival-album-1");
  EXPECT_EQ(Read("price/itemsCountText"), "10/5");
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Albums, LastPieceBringsTheRewardAndTheWholeStory) {
  StartInLobby();
  BeginEvent(Service<IStoryEventService>(), 13);
  ASSERT_FALSE(HasFatalFailure());
  GreetEvents();
  Service<ITutorialService>().CompleteTutorial(TutorialType::StoryEventAlbum);
  StoryLevels().SetCompleteLevelsForActiveChapter(3, 6);
  Tap("StoryEventWidgetView/openButton", 1.5);
  Player::Shoot("story-last-level");
  const int lamps = Lamps();
  WinNextLevel();
  ASSERT_TRUE(Reach("StoryEventRewardPopupView", 6));
  EXPECT_EQ(Lamps(), lamps + 5) << "they are paid before anybody sees them";
  Loop::RunFor(1);
  Player::Shoot("story-reward");
  Tap("StoryEventRewardPopupView/Window/continueButton", 2);
  Player::Shoot("story-reward-open");
  Tap("StoryEventRewardPopupView/Window/continueButton", 3);
  Player::Shoot("story-complete");
  const engine::Vector2 button = Player::Find("actionButton").GetRect().WorldPosition();
  for (int tap = 0; tap < 2; ++tap) Player::Press(button);
  Loop::RunFor(1);
  Player::Shoot("story-reader");
  EXPECT_EQ(Read("content/chapterText"), Service<IStoryEventService>().ActiveStoryEvent()->chapters[0].text)
      << "a second tap turns no page";
  const std::string next = "StoryEventPopupView/Window/HorizontalGroup/nextButton";
  for (int page = 2; page <= 3; ++page) Tap(next, 45);  // an ad may come between
  EXPECT_TRUE(Service<IUserProfile>().Get<StoryEventData>().eventProgressData.isFullStoryViewed);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Albums, AChapterWithoutAPageIsPlayedAllTheSame) {
  StartInLobby();
  std::string chapters;
  for (int number = 1; number <= 4; ++number) {
    chapters += chapters.empty() ? "{" : ", {";
    chapters += R"("storyEventName": "WhoseParcel", "imagePieces": [1, 1, 1], "chapterNumber": )";
    chapters += std::to_string(number) + "}";
  }
  Configure(TheGame().Project(), "StoryEventChapterCollection", "[" + chapters + "]");
  causedErrors = {"The event Halloween can't be played", "Invalid chapter index: 3",
                  "Invalid tab index: 3. Must be between 0 and 2."};
  BeginEvent(Service<IStoryEventService>(), 13);
  ASSERT_FALSE(HasFatalFailure());
  GreetEvents();
  Service<ITutorialService>().CompleteTutorial(TutorialType::StoryEventAlbum);
  StoryLevels().SetCompleteLevelsForActiveChapter(3, 2);
  Tap("StoryEventWidgetView/openButton", 1.5);
  WinNextLevel();
  Loop::RunFor(5);
  Tap("actionButton");
  for (int level = 1; level <= 2; ++level) {
    EXPECT_EQ(Read("actionButton/buttonText"), "Level " + std::to_string(level));
    Player::Shoot("story-fourth-chapter-" + std::to_string(level));
    WinNextLevel();
    Loop::RunFor(3);
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Albums, AFestivalsLevelWaitsForFindsAndItsChapterLeadsOn) {
  StartInLobby();
  BeginEvent(Service<IHolidayStoryEventService>(), 15);
  ASSERT_FALSE(HasFatalFailure());
  Loop::RunFor(3);
  GreetEvents();
  Service<ITutorialService>().CompleteTutorial(TutorialType::HolidayStoryEventAlbum);
  ICurrencyManager& currencies = Service<ICurrencyManager>();
  FestivalLevels().SetCompleteLevelsForActiveChapter(1, 6);
  if (Finds() > 0) currencies.TrySubtract(CurrencyIds::Holiday, Finds(), "test", "test");
  Tap("HolidayStoryEventWidgetView/openButton", 1.5);
  Tap("notEnoughResourcesButton", 0.5);
  Player::Shoot("festival-short");
  EXPECT_EQ(Read("price/itemsCountText"), "0/5");
  Tap("freeClaimButton");
  EXPECT_EQ(Finds(), 3);
  EXPECT_FALSE(Player::IsThere("freeClaimButton"));
  currencies.TryAdd(CurrencyIds::Holiday, 3, "test", "test");
  Loop::RunFor(0.5);
  EXPECT_EQ(Read("price/itemsCountText"), "6/5");
  WinNextLevel();
  EXPECT_EQ(Finds(), 1);
  ASSERT_TRUE(Reach("StoryEventRewardPopupView", 6));
  Loop::RunFor(1.5);
  Tap("StoryEventRewardPopupView/Window/continueButton", 3);
  Player::Shoot("festival-pointer");
  Tap("InteractableTutorialItemView/button");
  Player::Shoot("festival-chapter-2");
  EXPECT_EQ(Read("price/itemsCountText"), "1/6");
  EXPECT_EQ(Errors(), Lines());
}

class EventScreens : public Albums, public testing::WithParamInterface<const char*> {};

TEST_P(EventScreens, HaveRoomForTheirTexts) {
  using Routes = NavigationRoutes;
  StartInLobby();
  Service<IUserProfileSettings>().SetLanguageCode(GetParam());
  Service<IL12>().TrySetLocalization(GetParam());
  BeginEvent(Service<IHolidayStoryEventService>(), 15);
  ASSERT_FALSE(HasFatalFailure());
  ASSERT_EQ(Service<IStoryEventService>().State().Value(), StoryEventState::EventInProgress);
  Service<ITutorialService>().CompleteTutorial(TutorialType::StoryEventAlbum);
  Service<ITutorialService>().CompleteTutorial(TutorialType::HolidayStoryEventAlbum);

  INavigation& navigation = Service<INavigation>();
  Loop::RunFor(3);
  GreetEvents();
  Tap("HolidayEventOfferView/Window/closeButton");
  Player::Shoot(std::string("lobby-cards-") + GetParam());
  const auto width = [](const char* name) { return Player::Find(name).GetRect().Size().x; };
  EXPECT_LE(width("widgetsContainer"), width("eventWidgetsView")) << "all four are in sight";
  ExpectRoomForTexts(Player::Find("eventWidgetsView"), "lobby");
  const RouteParameters lamps{{kRewardsParameter, {{BoosterIds::OpenLetterBooster, 3}}}};
  const RouteParameters finds{{kRewardsParameter, {{CurrencyIds::Holiday, 10}}}};
  const std::pair<Route, RouteParameters> screens[] = {{Routes::StoryEventPopup, {}},
                                                       {Routes::StoryEventWelcomePopup, {}},
                                                       {Routes::StoryEventTimeIsUpPopup, {}},
                                                       {Routes::StoryEventTimeIsUpProposalPopup, {}},
                                                       {Routes::StoryEventEndPopup, {}},
                                                       {Routes::StoryEventRewardPopup, lamps},
                                                       {Routes::HolidayStoryEventPopup, {}},
                                                       {Routes::HolidayStoryEventWelcomePopup, {}},
                                                       {Routes::HolidayStoryEventTimeIsUpPopup, {}},
                                                       {Routes::HolidayStoryEventTimeIsUpProposalPopup, {}},
                                                       {Routes::HolidayStoryEventEndPopup, {}},
                                                       {Routes::HolidayStoryEventRewardPopup, lamps},
                                                       {Routes::HolidayStoryEventTutorialRewardPopup, finds},
                                                       {Routes::HolidayStoryEventExchangePopup, lamps}};
  for (const float height : {1920.0f, 2340.0f, 1750.0f}) {
    engine::Screen::SetSize({1080, height});
    for (const auto& [route, parameters] : screens) {
      navigation.Navigate(route, parameters).Forget();
      Loop::RunFor(1.5);
      Player::Shoot(route.Path() + "-" + GetParam() + "-" + std::to_string(static_cast<int>(height)));
      ExpectRoomForTexts(Player::Find("[Normal] Popups layer"), route.Path());
      EXPECT_TRUE(navigation.TryToClose(route)) << route.Path();
      Loop::RunFor(0.5);
    }
  }
  EXPECT_EQ(Errors(), Lines());
}

INSTANTIATE_TEST_SUITE_P(Languages, EventScreens, testing::Values("en", "de", "uk"));

}  // namespace
}  // namespace game
