/*
 * Plays the daily challenge calendar inside the whole game, from the lobby widget to the popup and
 * on into a level. Enter brings the game to the lobby with five levels won; the tests then prepare
 * days through the services, tap as a player would and compare the screen with the state of the
 * controller and the saved data. The clock is set by hand, so today is known and midnight can be
 * made to come. The pauses after taps give popups and animations time, and a shorter one stops an
 * animation halfway for a picture.
 */
#include "engine/platform/StandIn.h"
#include "engine/widgets/Text.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"
#include "game/events/DailyChallengeModule/Feature/Screen/CalendarMonthView.h"
#include "game/events/DailyChallengeModule/Infrastructure/DailyChallengeLevelProgressData.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/outside/GameTimeMonitorModule/Infrastructure/INewDayObserver.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using namespace std::chrono_literals;
using engine::Player;

// The whole game on 19 January 2027, after five levels of the journey.
class CalendarScreen : public WholeGame {
 protected:
  // Set before the game starts, so the game never sees another day first. Noon on the local
  // calendar keeps the date clear of midnight.
  CalendarScreen() { engine::Clock::Set(engine::Clock::ToUtc(std::chrono::local_days(2027y / 1 / 19) + 12h)); }
  ~CalendarScreen() override { engine::Clock::Set(std::nullopt); }
  void Enter(bool knowsTutorials = true, engine::Vector2 screen = {1080, 1920}) {
    Start(screen);
    // A failed ASSERT leaves this method and not the test that called it.
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Service<ITimeProviderSwitcher>().Initialize(true);  // the device's clock
    if (knowsTutorials) Service<ITutorialService>().CompleteAllTutorials();
    // Done even for a player who knows no tutorials, so that this offer doesn't mix with the
    // calendar's own lesson.
    Service<ITutorialService>().CompleteTutorial(TutorialType::DailyMissionOffer);
    WinLevels(5);
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(3);
  }
  void OpenCalendar() {
    Player::Click("DailyChallengeWidgetView/playButton");
    Loop::RunFor(0.6);
  }
  // As after the win of the chosen day.
  void OpenAfterWin(const Date& day) {
    // The popup is told to complete the selected day, so the day must be selected and won before
    // it opens. No time passes here, which lets the caller stop the opening wherever it likes.
    Calendar().SelectDay(day);
    Offer().CompleteDay(day);
    Service<INavigation>()
        .Navigate(NavigationRoutes::DailyChallengeCalendarPopup, {{NavigationParams::CompleteSelectedDay, true}})
        .Forget();
  }
  void CompleteDaysBefore(int end, std::initializer_list<int> missing = {}) {
    // The end itself is left out: 19 without 5 and 14 wins sixteen days.
    for (int day = 1; day < end; ++day)
      if (std::ranges::find(missing, day) == missing.end()) Offer().CompleteDay({2027, 1, day});
  }

  IDailyChallengeOfferDataService& Data() { return Service<IDailyChallengeOfferDataService>(); }
  IDailyChallengeOfferService& Offer() { return Service<IDailyChallengeOfferService>(); }
  DailyChallengeCalendarController& Calendar() {
    engine::Container& module = TheGame().Project().Resolve<engine::Container>("DailyChallengeOfferModule");
    return module.Resolve<DailyChallengeCalendarController>();
  }
  void Tap(int day) {
    const auto month = Calendar().Month.Value();
    // Cells are counted from 0 and the month may begin some way into the first row. If the 1st is
    // in cell 4, the 5th is in cell 4 + 5 - 1 = 8. The month is the one on show, so the same
    // number taps another date after a change of month.
    const int index = CalendarMonthView::FirstCellIndex(month->year, month->month) + day - 1;
    Player::Press(Player::Find("monthView").Get<CalendarMonthView>()->DayCells().at(index)->GetRect().WorldPosition());
    Loop::RunFor(0.1);
  }
  static std::string TextOf(const char* node) { return Player::Find(node).Get<engine::Text>()->GetText(); }
};

TEST_F(CalendarScreen, ShowsWhatIsWonAndLetsThePlayerChooseADay) {
  Enter();
  CompleteDaysBefore(19, {5, 14});
  Player::Shoot("lobby-daily-challenge");
  OpenCalendar();
  Player::Shoot("calendar");
  EXPECT_EQ(TextOf("monthTitleText"), "January");
  EXPECT_EQ(TextOf("playButtonText"), "Play");

  Tap(5);
  EXPECT_EQ(Calendar().SelectedDay.Value(), (Date{2027, 1, 5}));
  Player::Shoot("calendar-missed-day");
  // Tomorrow, as today is the 19th; the earlier choice has to stay.
  Tap(20);
  EXPECT_EQ(Calendar().SelectedDay.Value(), (Date{2027, 1, 5})) << "it is still to come";
  Tap(7);
  EXPECT_TRUE(Player::IsThere("completedDayInfoPanel"));
  EXPECT_FALSE(Player::IsThere("playButtonText"));
  Player::Shoot("calendar-won-day");

  Player::Click("nextMonthButton");
  EXPECT_EQ(TextOf("monthTitleText"), "January") << "nothing lies ahead";
  Player::Click("previousMonthButton");
  EXPECT_EQ(TextOf("monthTitleText"), "December");
  Tap(3);
  EXPECT_TRUE(Player::IsThere("playButtonAds"));
  Player::Shoot("calendar-december");
  Player::Click("DailyChallengeCalendarPopupView/Window/Rect/closeButton");
  Loop::RunFor(0.5);
  EXPECT_FALSE(Player::IsThere("DailyChallengeCalendarPopupView"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(CalendarScreen, ADayThatIsWonOpensAndTheNextOneIsChosen) {
  Enter(true, {1080, 2340});
  CompleteDaysBefore(14, {5});
  OpenAfterWin({2027, 1, 14});
  Loop::RunFor(0.55);
  Player::Shoot("calendar-day-opens");
  Loop::RunFor(1);
  Player::Shoot("calendar-next-day");
  // The choice moves on to the day after the win and not back to the missed 5th.
  EXPECT_EQ(Calendar().SelectedDay.Value(), (Date{2027, 1, 15}));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(CalendarScreen, MidnightWhileADayOpensLeavesItInUse) {
  Enter();
  // Midnight strikes at two moments of the opening. Each round moves the clock on by a day, so the
  // day tapped afterwards is already past.
  for (const auto& [day, seconds] : {std::pair(14, 0.1), {16, 0.5}}) {
    OpenAfterWin({2027, 1, day});
    Loop::RunFor(seconds);
    // The clock moves before the event is raised, so whoever hears it and asks for the date gets
    // the new one.
    engine::Clock::Set(engine::Clock::UtcNow() + 24h);
    Service<INewDayObserver>().NewDayStarted.Raise();
    Loop::RunFor(2);
    Tap(day + 1);
    EXPECT_EQ(Calendar().SelectedDay.Value(), (Date{2027, 1, day + 1}));
    Player::Click("DailyChallengeCalendarPopupView/Window/Rect/closeButton");
    Loop::RunFor(0.5);
  }
}

TEST_F(CalendarScreen, TheLastDayOpensTheWholePicture) {
  Enter();
  // Wins all but the last day of December, which then completes the month.
  for (int day = 1; day < 31; ++day) Offer().CompleteDay({2026, 12, day});
  OpenAfterWin({2026, 12, 31});
  Loop::RunFor(0.3);
  Player::Shoot("calendar-last-day");
  Loop::RunFor(1);
  Player::Shoot("calendar-paper-falls");
  Loop::RunFor(1);
  Player::Shoot("calendar-picture");
  EXPECT_FALSE(Player::IsThere("dayCells"));
  EXPECT_TRUE(Player::IsThere("fallenPapers/Heap"));
  const std::string compliment = TextOf("selectedDayText");
  // Presses where the 3rd used to be; the compliment must not give way to a day's text.
  Tap(3);
  EXPECT_EQ(TextOf("selectedDayText"), compliment) << "the days are gone";
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(CalendarScreen, AnotherDayIsAskedAboutAndAnOldOneCostsAnAd) {
  // The answers are used in order: the first ad brings no reward, the second one does. The loop
  // below follows them with false and true.
  engine::StandIn::Script("AdMediation.rewarded", {R"({"isRewarded": false})", "{}"});
  Enter();
  // With a level of the 5th under way, playing any other day first asks whether to give it up.
  Offer().StartDayChallenge({2027, 1, 5});
  Service<ILevelManager>().CreateLevelByType(LevelType::DailyChallenge, false);
  OpenCalendar();
  EXPECT_EQ(TextOf("playButtonText"), "Play");
  Player::Click("playButtonText");
  Loop::RunFor(0.5);
  Player::Shoot("calendar-another-day");
  Player::Click("DailyChallengePlayNewLevelPopupView/Window/closeButton");
  Loop::RunFor(0.5);

  Player::Click("previousMonthButton");
  Tap(3);
  Player::Click("nextMonthButton");  // the day stays chosen
  for (const bool isWatched : {false, true}) {
    Player::Click("playButtonText");
    Loop::RunFor(0.5);
    Player::Click("playNewButton");
    Loop::RunFor(4);
    if (!isWatched) Service<INavigation>().TryToClose(NavigationRoutes::ConnectionLostInternetClosablePopupPresenter);
    Loop::RunFor(0.5);
    EXPECT_EQ(Player::IsThere("DailyChallengeCalendarPopupView"), !isWatched) << "without an ad the player stays";
  }
  EXPECT_TRUE(ReachState(GameState::Gameplay));
  // The day chosen in December is the one that starts, although January was on show when the
  // button was tapped.
  EXPECT_EQ(Data().GetDayInProgress(), (Date{2026, 12, 3}));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(CalendarScreen, ADayThatCostAnAdGoesOnForNothing) {
  Enter();
  OpenCalendar();
  Player::Click("previousMonthButton");
  Tap(3);
  // The first round pays with an ad and the second finds the level begun, so the button says
  // Continue and has no ad mark. The level must count as paid in both.
  for (const std::string label : {"Play", "Continue"}) {
    EXPECT_EQ(TextOf("playButtonText"), label);
    EXPECT_EQ(Player::IsThere("playButtonAds"), label == "Play");
    Player::Click("playButtonText");
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Gameplay, 10)) << label;
    const auto& level = Service<IUserProfile>().Get<DailyChallengeLevelProgressData>();
    EXPECT_EQ(level.date, (Date{2026, 12, 3}));
    EXPECT_TRUE(level.levelProgressData.IsPaidLevelInProgress()) << "no other ad may break in on it";
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(2);
    // No month or day is picked this time: the calendar has to open on the day in progress by
    // itself.
    OpenCalendar();
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(CalendarScreen, TheFirstVisitLeadsIntoTheFirstLevel) {
  Enter(false);
  ASSERT_TRUE(Reach("DailyChallengeWelcomePopupView", 10));
  Loop::RunFor(0.5);
  Player::Shoot("daily-challenge-welcome");
  Player::Click("DailyChallengeWelcomePopupView/Window/closeButton");
  Loop::RunFor(1.5);
  Player::Shoot("daily-challenge-unlocked");
  OpenCalendar();  // the tap that ends the lesson counts
  Loop::RunFor(0.5);
  // The tap on the widget was the first step. The next three go on at a tap in the middle of the
  // screen, and the fifth wants its own button.
  for (int step = 2; step <= 4; ++step) {
    Player::Shoot("calendar-lesson-" + std::to_string(step));
    Player::Press({540, 960});
    Loop::RunFor(1);
  }
  Player::Shoot("calendar-lesson-5");
  Player::Click("PlayDailyChallengeButtonTutorialItem/button");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  EXPECT_EQ(Data().GetDayInProgress(), (Date{2027, 1, 19}));
  EXPECT_TRUE(Service<ITutorialService>().IsTutorialCompleted(TutorialType::DailyChallengeOfferCalendar));
  Loop::RunFor(2);
  Player::Shoot("daily-challenge-first-level");
  EXPECT_EQ(Errors(), Lines());
}

// The button of the lesson leads to a question, and the player thinks better of it.
TEST_F(CalendarScreen, ALessonThatStartsNoLevelLeavesTheCalendarInUse) {
  Enter();
  // Enter has completed all tutorials. Taking back this one brings the lesson without the welcome
  // popup of a new player.
  Service<ITutorialService>().ResetTutorial(TutorialType::DailyChallengeOfferCalendar);
  Offer().StartDayChallenge({2027, 1, 5});
  Service<ILevelManager>().CreateLevelByType(LevelType::DailyChallenge, false);
  OpenCalendar();
  for (int step = 2; step <= 4; ++step) {
    Player::Press({540, 960});
    Loop::RunFor(1);
  }
  Player::Click("PlayDailyChallengeButtonTutorialItem/button");
  Loop::RunFor(0.5);
  Player::Click("DailyChallengePlayNewLevelPopupView/Window/closeButton");
  Loop::RunFor(0.5);
  // The lesson's shade must go although no level started, or the taps below would not reach the
  // calendar.
  EXPECT_FALSE(Player::IsThere("FadeTutorialItem"));
  Tap(7);
  EXPECT_EQ(Calendar().SelectedDay.Value(), (Date{2027, 1, 7}));
  Player::Click("DailyChallengeCalendarPopupView/Window/Rect/closeButton");
  Loop::RunFor(0.5);
  EXPECT_FALSE(Player::IsThere("DailyChallengeCalendarPopupView"));
}

TEST_F(CalendarScreen, TheWidgetHasItsDotOnceADay) {
  const auto hasDot = [] { return Player::IsThere("notificationContainer/Image"); };
  const auto comeBack = [this] {
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
    // The lobby may be on show already, so the navigation gets a frame to begin before its end is
    // awaited.
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  };
  Enter();
  // Opening the calendar takes the dot away for the day, even after a return to the lobby. The
  // next day brings it back in two ways: by entering the lobby anew, and by just staying there,
  // where the game has to notice the new day itself.
  for (const bool isLobbyLeft : {true, false}) {
    EXPECT_TRUE(hasDot());
    OpenCalendar();
    Player::Click("DailyChallengeCalendarPopupView/Window/Rect/closeButton");
    Loop::RunFor(0.5);
    EXPECT_FALSE(hasDot());
    comeBack();
    EXPECT_FALSE(hasDot());
    engine::Clock::Set(engine::Clock::UtcNow() + 24h);
    isLobbyLeft ? comeBack() : Loop::RunFor(2);
  }
  EXPECT_TRUE(hasDot());
}

}  // namespace
}  // namespace game
