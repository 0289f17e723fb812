/*
 * Plays the whole game by taps and looks at what a player would notice: progress, popups, sounds,
 * saved levels and how ads end. A test starts in the lobby, enters a level, types through the
 * helpers of the fixture and reads the result from the level model, the scene or the recorded
 * platform calls. Starting again within a test stands for a quit and a new run, so what is found
 * afterwards was kept by the game and not by the test. Time passes when the loop is run, which is
 * why the waits between taps are part of what is tested. Most tests end by expecting an empty
 * error list; those that break something on purpose look for its message in the log instead.
 */
#include <fmt/format.h>

#include "engine/device/Device.h"
#include "engine/platform/StandIn.h"
#include "engine/scene/Canvas.h"
#include "engine/widgets/Text.h"
#include "engine/widgets/TextInput.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferDataService.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferService.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterInventoryManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/play/Gameplay/Feature/Panels/GameplayMistakesView.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"
#include "tests/App/AbsentAds.h"
#include "tests/App/Play.h"
#include "tests/events/SmallFair.h"

namespace game {
namespace {

using engine::Player;

TEST_F(Play, OneLevelAfterAnother) {
  StartInLobby();
  for (int i = 1; i <= 25; ++i) {
    const std::string picture = "play-en-" + std::to_string(i);
    EnterLevel();
    Player::Shoot(picture);
    // The mistakes go 1, 2, 0 and round again, and so stay below the three that lose a level.
    MakeMistakes(i % 3);
    Solve();
    Player::Shoot(picture + "-won");
    BackToLobby();
    // An ASSERT in a helper leaves that helper but not the test, so without this the remaining
    // levels would be played from a broken state.
    ASSERT_FALSE(HasFatalFailure());
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, WhoGoesOnAtOnceLeavesTheWonLevelBehind) {
  StartInLobby();
  EnterLevel();
  // Typed by hand, because Solve waits three seconds after the win, and here the next button has
  // to be tapped as soon as it is there.
  while (!IsAllLettersCompleted(Level())) {
    TypeSolution();
    Loop::RunFor(0.17);
  }
  ASSERT_TRUE(Reach("nextButton", 10));
  Player::Click("nextButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  // A win popup that opens late would come up over the lobby within this second.
  Loop::RunFor(1);
  EXPECT_FALSE(Player::IsThere("GameWinPopupView"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, ANewPlayerMeetsEachLessonOnceOnTheWay) {
  // With no lessons known, the start leads into a level and not to the lobby, so StartInLobby
  // would fail here.
  knownLessons.clear();
  Start();
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(2);
  for (const char* const button : {"TutorialIntroPopupView/Window/closeButton", "skipButton", "skipButton"}) {
    Player::Click(button);
    Loop::RunFor(1);
  }
  Lines lessons;
  // The subscription comes after the intro, which therefore isn't listed. Paths are kept in the
  // order of opening and with repeats, so a lesson shown twice or too early makes the lists
  // differ.
  const auto opened = Service<INavigation>().OnOpenWindowHandler().Subscribe([&lessons](const Route& route) {
    if (route.Path().find("Tutorial") != std::string::npos) lessons.push_back(route.Path());
  });
  ASSERT_TRUE(Reach("nextButton", 5));
  SkipLobbyLessons();
  // Each round begins on the won level before it, the first one on the level whose lesson was
  // skipped above. That is why going back to the lobby comes first and the last level is left
  // open.
  for (int level = 2; level <= 17; ++level) {
    Loop::RunFor(1);
    BackToLobby();
    EnterLevel();
    MakeMistakes(level % 3);
    PassLessons();
    Solve();
    ASSERT_FALSE(HasFatalFailure()) << "level " << level;
  }
  EXPECT_EQ(lessons, Lines({"Tutorial Win Popup", "Tutorial Gift Popup", "Tutorial Picture Popup",
                            "Tutorial Single Locker Popup", "Hard Level Tutorial Popup", "Tutorial Double Locker Popup",
                            "Tutorial Scratch Popup", "Tutorial Corner Paper Popup", "Tutorial Countdown Popup"}));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, APictureStageAndItsLampsAreThereAgainAfterAQuit) {
  StartInLobby();
  // Four levels won make the fifth the next one, which is expected to have a picture. The second
  // start builds the lobby from this progress.
  Service<ILevelProgressManager>().SetTotalCompletedLevels(4);
  StartInLobby();
  EnterLevel();
  ASSERT_TRUE(Level().HasPicture());
  // Kept for comparison. A lamp and one typed letter must not finish the picture, or the run after
  // the restart would begin with the phrase and say nothing about a saved picture stage.
  const IGameSession* const pictureStage = Stage().session.get();
  Player::Click("OpenLetterBoosterView/interactableButton");
  Loop::RunFor(1);
  TypeSolution();
  Loop::RunFor(1);
  ASSERT_EQ(Stage().session.get(), pictureStage) << "the stage must not be over yet";
  // Copied as numbers, because the start below replaces the game that Level() and Lamps() read
  // from.
  const int lampsLeft = Lamps(), entered = Level().stats.symbolsEnter;

  StartInLobby();
  EnterLevel();
  EXPECT_EQ(Lamps(), lampsLeft);
  EXPECT_TRUE(Level().HasPicture());
  EXPECT_EQ(Level().stats.symbolsEnter, entered);
  Player::Shoot("play-picture-continued");
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, AStarLevelIsWonBeforeItsJourneyLevel) {
  StartInLobby();
  // With eight levels won, the ninth is played now, and winning it brings the offer of a star
  // level.
  Service<ILevelProgressManager>().SetTotalCompletedLevels(8);
  StartInLobby();
  Loop::RunFor(2);
  WelcomeWhoWasWon();
  EnterLevel();
  Solve();
  // BackToLobby can't be used here: it ends with LeaveStarLevel, which would close the very offer
  // the test waits for.
  Player::Click("nextButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(2.5);
  WelcomeWhoWasWon();
  ASSERT_TRUE(Reach("StarLevelOfferPopupView", 10));
  Loop::RunFor(1);
  Player::Shoot("star-offer");
  Player::Click("StarLevelOfferPopupView/Window/playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(3);
  PassLessons();
  EXPECT_EQ(Level().levelType, LevelType::Star);
  Solve();
  BackToLobby();
  Player::Shoot("star-left-behind");
  ILevelProgressManager& journey = Service<ILevelProgressManager>();
  EXPECT_FALSE(journey.IsStarLevelInProgress());
  // Eight levels and the ninth make ten the next one. The star level won in between must not
  // count, or this would be 11.
  EXPECT_EQ(journey.CurrentLevel(), 10);
  EnterLevel();
  EXPECT_EQ(Level().levelType, LevelType::Basic);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, AStarLevelThatCostAnAdStaysWithThePlayer) {
  StartInLobby();
  Service<ILevelProgressManager>().SetTotalCompletedLevels(8);
  // Uses up the star level that is free, so that the next one has to be paid for with an ad.
  Service<IJourneyProgressModel>().ActivateStarLevel(1, "the free one", "en");
  // The first ad ends without a reward and the second is watched to its end, so the same play
  // button is tapped twice below, with different results.
  engine::StandIn::Script("AdMediation.rewarded", {R"({"isRewarded": false})", "{}"});
  StartInLobby();
  WelcomeWhoWasWon();
  WinLevels(1);
  EnterLobbyAfterWin();
  ASSERT_TRUE(Reach("StarLevelOfferPopupView", 10));
  Loop::RunFor(1);
  Player::Click("StarLevelOfferPopupView/Window/playButton");
  Loop::RunFor(4);
  // A popup about the connection may lie over the offer after the failed ad; it has to go before
  // the offer can be tapped again.
  Service<INavigation>().TryToClose(NavigationRoutes::ConnectionLostInternetClosablePopupPresenter);
  Loop::RunFor(0.5);
  ASSERT_TRUE(Player::IsThere("StarLevelOfferPopupView")) << "the ad was not watched";
  Player::Click("StarLevelOfferPopupView/Window/playButton");
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(3);
  PassLessons();
  // One letter makes the level worth continuing, and it is the 1 that symbolsEnter must show after
  // the restart.
  TypeSolution();

  StartInLobby();
  Player::Shoot("star-continue");
  // A star level has no number, so nothing follows the space; an ordinary first level reads
  // "Continue 1".
  EXPECT_EQ(Player::Find("playText").Get<engine::Text>()->GetText(), "Continue ");
  EXPECT_EQ(Player::Find("modeLabel").Get<engine::Text>()->GetText(), "Star level");
  EnterLevel();
  EXPECT_EQ(Level().levelType, LevelType::Star);
  EXPECT_EQ(Level().stats.symbolsEnter, 1);
  EXPECT_TRUE(Level().paidEntry) << "no other ad may break in on it";
  // A restart begins the level again but must carry over that it was paid for. Level() is read
  // anew after it, as the level may be another object.
  Service<IRestartLevelService>().Restart(LevelType::Star);
  EXPECT_TRUE(Level().paidEntry);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, WhoPassesAStarLevelStaysInSight) {
  StartInLobby();
  Service<ILevelProgressManager>().SetTotalCompletedLevels(8);
  StartInLobby();
  WelcomeWhoWasWon();
  WinLevels(1);
  EnterLobbyAfterWin();
  ASSERT_TRUE(Reach("StarLevelOfferPopupView", 10));
  Loop::RunFor(1);
  // The offer takes two taps to close, as in LeaveStarLevel.
  for (int tap = 0; tap < 2; ++tap) {
    Player::Click("StarLevelOfferPopupView/Window/closeButton");
    Loop::RunFor(1);
  }
  Player::Shoot("star-passed");
  // Corner 1 of the figure, its head, must have a smaller y than corner 0 of the preview, or the
  // preview would reach over the figure.
  const float head = Player::Find("Figure").GetRect().WorldCorners()[1].y;
  EXPECT_LT(head, Player::Find("upcomingFeaturesPreviewView").GetRect().WorldCorners()[0].y);
}

TEST_F(Play, DuelsOpenWithTheirLevel) {
  StartInLobby();
  Lines games;
  const auto opened = Service<INavigation>().OnOpenWindowHandler().Subscribe([&games](const Route& route) {
    if (route == NavigationRoutes::GameplayScene || route == NavigationRoutes::MultiplayerGameplayScene)
      games.push_back(route.Path());
  });
  const int duelLevel = Service<IMultiplayerFeatureStatus>().FeatureLevel();
  // Tries both sides of the limit. If duels opened with level 10, the rounds would set 8 and then
  // 9 levels as won, so that levels 9 and 10 are next.
  for (const auto& [level, game] : {std::pair(duelLevel - 1, NavigationRoutes::GameplayScene),
                                    {duelLevel, NavigationRoutes::MultiplayerGameplayScene}}) {
    Service<ILevelProgressManager>().SetTotalCompletedLevels(level - 1);
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
    // The navigation isn't awaited and the game is in the lobby already; without a step ReachState
    // could accept the old lobby before the new one is opened.
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(2);
    WelcomeWhoWasWon();
    // Both buttons are tapped in both rounds. Below the limit the duel button must do nothing and
    // the other open the level; at the limit the duel must open and the second tap must not start
    // another game.
    Player::Click("DuelPlayLevelButton/button");
    Player::Click("playButton");
    Loop::RunFor(3);
    // The exchange also empties the list, so that the second round doesn't see the game of the
    // first.
    EXPECT_EQ(std::exchange(games, {}), Lines({game.Path()}));
  }
}

TEST_F(Play, ALampIsRefilledByAnAd) {
  StartInLobby();
  EnterLevel();
  // The limit of ten taps ends the loop if a tap spends no lamp; the check below then fails
  // instead of the test hanging.
  for (int tap = 0; tap < 10 && Lamps() > 0; ++tap) {
    Player::Click("OpenLetterBoosterView/interactableButton");
    Loop::RunFor(1);
  }
  EXPECT_EQ(Lamps(), 0);
  const int opened = Level().stats.symbolsEnter;
  Player::Shoot("play-lamp-spent");
  Player::Click("OpenLetterBoosterView/interactableButton");
  Loop::RunFor(4);
  // The ad may leave a new lamp in stock or have it spent on a letter at once. With no lamps and 5
  // letters before, either way gives a sum of 6.
  EXPECT_GT(Lamps() + Level().stats.symbolsEnter, opened);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, ALampWithoutAnAdHasOneAsSoonAsTheNetworkDoes) {
  StartInLobby();
  EnterLevel();
  const auto tapLamp = [] {
    Player::Click("OpenLetterBoosterView/interactableButton");
    Loop::RunFor(1);
  };
  while (Lamps() > 0) tapLamp();
  // The first ad fails to load and the next one can be had. The lamps must be spent before, as a
  // tap asks for an ad only when none is left.
  engine::StandIn::Script("AdMediation.rewarded", {R"({"loadError": "no fill"})", "{}"});
  tapLamp();
  Loop::RunFor(3);
  tapLamp();
  ASSERT_TRUE(Player::IsThere("lostConnectionPanel"));
  // Nobody taps during these two seconds: the panel has to change from the lost connection to the
  // ad by itself.
  Loop::RunFor(2);
  EXPECT_TRUE(Player::IsThere("adPanel"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, AFestivalPutsPumpkinsOnLetters) {
  StartInLobby();
  // The fair has to run before the level is entered, since the pumpkins are looked for right after
  // that.
  PlaySmallFair(TheGame().Project(), {.itemsPerLevel = 4});
  causedErrors = {"not found in group 'Fair'"};  // it has no pictures for its baskets
  EnterLevel();
  EXPECT_TRUE(Player::IsThere("LetterCollectibleItemView"));
  Player::Shoot("play-pumpkins");
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

// With more levels won than a language has, the player meets known ones there, and goes on in another language.
TEST_F(Play, TheRoadGoesOnBehindTheLastLevel) {
  StartInLobby();
  ILevelProgressManager& journey = Service<ILevelProgressManager>();
  // More than this language has. Counting on would give level 71, so a current level of at most 60
  // shows that a known one is offered again.
  journey.SetTotalCompletedLevels(70);
  Service<ILanguageService>().ChangeLanguage("pt");
  Loop::RunFor(1);
  EXPECT_TRUE(journey.IsAllLevelsCompleted());
  EXPECT_LE(journey.CurrentLevel(), 60);
  for (int i = 0; i < 2; ++i) {
    EnterLevel();
    Solve();
    BackToLobby();
    ASSERT_FALSE(HasFatalFailure());
  }
  Service<ILanguageService>().ChangeLanguage("en");
  Loop::RunFor(1);
  EXPECT_FALSE(journey.IsAllLevelsCompleted());
  // The levels won in the other language must not have thrown the journey back: here it goes on
  // above the 70 that were set.
  EXPECT_GT(journey.CurrentLevel(), 70);
  EnterLevel();
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, TheProfileIsShownAfterTheThirdLevelAndKeepsWhoThePlayerIs) {
  const auto tap = [](const char* path) {
    Player::Click(path);
    Loop::RunFor(1.2);
  };
  StartInLobby();
  Service<IJourneyProgressModel>().SetTotalCompleteLevels(2);
  StartInLobby();
  // StartInLobby has just completed this lesson through SkipLobbyLessons, so it has to be made
  // unknown again after the start and before the third level is won.
  Service<ITutorialService>().ResetTutorial(TutorialType::Profile);
  EnterLevel();
  Solve();
  Player::Click("nextButton");
  const auto bubble = [](const char* button) { return std::string("ProfileTutorialPopupView/") + button; };
  ASSERT_TRUE(Reach(bubble("Window/closeButton"), 20));
  Loop::RunFor(0.8);
  Player::Shoot("profile-tutorial-1");
  // Searches all scenes from their roots, so that a second character left standing after a change
  // would be counted too.
  const auto characters = [] {
    std::vector<Ref<BaseCharacterView>> all;
    for (const auto& root : engine::Scenes::Roots())
      std::ranges::copy(root->GetAllBelow<BaseCharacterView>(), std::back_inserter(all));
    return all;
  };
  ASSERT_EQ(characters().size(), 1u);
  // Compared at the end with the character in the lobby then, which must be a new view and not
  // this one in other clothes.
  const Ref<BaseCharacterView> before = characters().front();
  tap(bubble("Window/closeButton").c_str());
  Player::Shoot("profile-tutorial-2");
  tap("profileButtonView/button");
  for (const char* const picture : {"profile-tutorial-3", "profile-tutorial-4"}) {
    Player::Shoot(picture);
    tap(bubble("closeButton").c_str());
  }
  EXPECT_FALSE(Player::IsThere("ProfileTutorialPopupView"));

  tap("editButton");
  engine::TextInput& name = *Player::Find("inputField").Get<engine::TextInput>();
  while (!name.GetText().empty()) name.Erase();
  Player::Write("Mara");
  tap("saveButton");
  // Three ads win the robot. Each gets more than four seconds, the pause of tap included, to play
  // and be counted.
  for (int ad = 0; ad < 3; ++ad) {
    tap("adsComponent/button");
    Loop::RunFor(3);
  }
  Player::Shoot("profile-robot-won");
  tap("ProfileRewardStatusPopupView/Window/closeButton");
  // The robot is the fourth child of the first shelf. Its centre is taken in its own coordinates
  // and turned into a place on the screen, since Press wants a position and not a path.
  const engine::Rect& robot = Player::Find("CharacterShelves").Child(0).Child(3).GetRect();
  Player::Press(robot.ToWorld(robot.Bounds().Center()));
  Loop::RunFor(1.5);
  Player::Shoot("profile-robot-there");
  tap("ProfilePopupView/Window/closeButton");
  Player::Shoot("profile-lobby");
  // The default screen is 1080 wide, so 540 is its middle.
  EXPECT_NEAR(Player::Find("Figure").GetRect().WorldPosition().x, 540, 2) << "whoever comes stands at the next level";
  EXPECT_EQ(characters().size(), 1u);
  EXPECT_NE(characters().front(), before);
  EXPECT_TRUE(Player::IsThere("editContainer"));

  // A new run: the name and the character can now come from what was saved alone.
  StartInLobby();
  EXPECT_EQ(Service<ICharacterController>().Nickname(), "Mara");
  EXPECT_EQ(Service<ICharacterController>().CharacterID(), "robot");
  EXPECT_EQ(Errors(), Lines());
}

// Two levels of each language, so that all parts of the journey are seen in one language or another.
TEST_F(Play, LevelsFromAllAlongTheJourneyInEveryLanguage) {
  StartInLobby();
  // Goes up by two with each level across the languages: 21 and 23 in the first, 25 and 27 in the
  // second, up to 53 and 55 in the ninth.
  int number = 21;
  for (const char* language : {"en", "en-gb", "de", "es", "fr", "it", "pt", "tr", "uk"}) {
    Service<ILanguageService>().ChangeLanguage(language);
    for (int i = 0; i < 2; ++i, number += 2) {
      const std::string picture = fmt::format("journey-{}-{}", language, number);
      EnterLevel();
      // EnterLevel opens whichever level is next, to have a gameplay screen; the level wanted for
      // the picture then takes its place.
      PlayInstead(Service<ILevelService>().CreateJourneyLevel(number, language, false, true));
      Loop::RunFor(2);
      Player::Shoot(picture);
      Solve();
      Player::Shoot(picture + "-won");
      BackToLobby();
      ASSERT_FALSE(HasFatalFailure()) << picture;
    }
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, GoesOnWhereItWasLeft) {
  // Puts the level, its mistakes and the code of each phrase letter into one text, with "_" behind
  // hidden ones: an open 7 is " 7", a hidden one " 7_". Comparing texts thus shows whether the
  // same ciphers were dealt and the same letters are open.
  const auto describe = [this] {
    std::string text = Level().levelId + " " + std::to_string(Level().mistakesCount);
    for (const PhraseLetterModel& letter : Level().phrase.letters)
      text += " " + std::to_string(letter.alphabetLetter->cipher->code) +
              (letter.state == PhraseLetterState::Hidden ? "_" : "");
    return text;
  };
  StartInLobby();
  EnterLevel();
  MakeMistakes(2);
  for (int i = 0; i < 3; ++i) TypeSolution();
  const std::string left = describe();
  StartInLobby();
  EXPECT_EQ(Player::Find("playText").Get<engine::Text>()->GetText(), "Continue 1");
  EnterLevel();
  EXPECT_EQ(describe(), left);
  Player::Shoot("play-continued");
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

// The last days of January 2027: a missed one is caught up on, and one is left in the middle.
TEST_F(Play, AMonthOfDailyChallengesEndsWithItsPicture) {
  using namespace std::chrono_literals;
  const auto enter = [this](int day, engine::Vector2 screen) {
    StartInLobby(screen, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
    // Noon is far from midnight on both sides, so the day is surely the given one. The clock is
    // set after the start, which has run with another date; hence the steps below look at the
    // challenge again and open the lobby anew.
    engine::Clock::Set(engine::Clock::ToUtc(std::chrono::local_days(2027y / 1 / day) + 12h));
    Service<ITutorialService>().CompleteAllTutorials();
    Service<ILevelProgressManager>().SetTotalCompletedLevels(5);
    Service<IUserProfileSettings>().SetLanguageCode("en");  // looks again whether the challenge is open
    Loop::RunFor(2);
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(2);
  };
  const auto openCalendar = [] {
    Player::Click("DailyChallengeWidgetView/playButton");
    Loop::RunFor(1);
  };
  const auto play = [this] {
    Player::Click("playButtonText");
    Loop::Step();
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(2);
  };
  // A daily challenge leads back to the calendar and not to the lobby, so BackToLobby doesn't fit.
  const auto winAndGoOn = [this](const std::string& picture) {
    Solve();
    Player::Shoot(picture + "-won");
    Player::Click("nextButton");
    ASSERT_TRUE(Reach("DailyChallengeCalendarPopupView"));
    Loop::RunFor(2.5);
    Player::Shoot(picture + "-calendar");
  };

  engine::Device::Info().isDevelopment = true;
  enter(30, {1080, 1920});
  // Leaves the 5th open besides the 30th and 31st. The first play takes today, the 30th; the next
  // one goes to the missed 5th.
  for (int day = 1; day < 30; ++day)
    if (day != 5) Service<IDailyChallengeOfferService>().CompleteDay({2027, 1, day});
  openCalendar();
  play();
  Player::Shoot("daily-30");
  winAndGoOn("daily-30");
  play();
  // Three letters, and then the level is left without a win; the next day must find it with these
  // three.
  for (int i = 0; i < 3; ++i) TypeSolution();
  const std::string left = Level().levelId;

  enter(31, {1080, 2340});
  // Taken after the start, because the service belongs to the run that enter has just begun.
  const auto& days = Service<IDailyChallengeOfferDataService>();
  EXPECT_EQ(days.GetDayInProgress(), (Date{2027, 1, 5}));
  openCalendar();
  // Today's challenge is asked for while the 5th is unfinished, so the game asks first; continuing
  // must lead to the 5th and not to the 31st.
  Player::Click("playButtonText");
  Loop::RunFor(1);
  Player::Shoot("daily-another-day");
  Player::Click("continueButton");
  Loop::Step();
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(2);
  EXPECT_EQ(Level().levelId, left);
  EXPECT_EQ(Level().stats.symbolsEnter, 3);
  winAndGoOn("daily-5");
  play();
  winAndGoOn("daily-31");
  // With the 5th and the 31st won, no day of the month is left open.
  EXPECT_TRUE(days.IsMonthCompleted(2027, 1));
  Player::Click("DailyChallengeCalendarPopupView/Window/Rect/closeButton");
  EXPECT_TRUE(ReachState(GameState::Lobby)) << "there is nothing behind the calendar";
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, ALostLevelGetsASecondChanceAndThenBeginsAnew) {
  StartInLobby({1080, 2340});
  EnterLevel();
  TypeSolution();
  Player::Shoot("play-tall");
  // Counts the marks by how visible they are, not by the model, so it shows whether the view
  // follows. A mark that is fading counts when it is more than half there.
  const auto litMarks = [] {
    return std::ranges::count_if(Player::Find("gameplayMistakesView").GetAllBelow<MistakeView>(), [](const auto& mark) {
      return mark->Owner().Find("Mark")->template Get<engine::CanvasGroup>()->Alpha() > 0.5f;
    });
  };
  for (int mistake = 1; mistake <= 3; ++mistake) {
    MakeMistakes(1);
    EXPECT_EQ(litMarks(), mistake);
  }
  Loop::RunFor(1);
  Player::Shoot("play-lost");
  Player::Click("reviveButton");
  Loop::RunFor(1);
  // The second chance takes the mistakes from 3 back to 1, so two more are enough to lose again
  // below.
  EXPECT_EQ(Level().mistakesCount, 1);
  EXPECT_EQ(litMarks(), 1);
  EXPECT_TRUE(Heard().contains("qtv-gameplay_music-basic"));

  MakeMistakes(2);
  Loop::RunFor(1);
  EXPECT_TRUE(Player::IsThere("adsIconObject")) << "only the first is free";
  // The first tap on restart brings a warning and leaves the three mistakes as they are; the
  // second one restarts.
  Player::Click("restartButton");
  Loop::RunFor(1);
  Player::Shoot("play-lost-warned");
  EXPECT_EQ(Level().mistakesCount, 3);
  Player::Click("restartButton");
  // A short run lets the restart begin before the state is asked for, which may still be that of
  // the lost level.
  Loop::RunFor(0.1);
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(2);
  EXPECT_FALSE(Player::IsThere("GameLosePopupView"));
  EXPECT_EQ(Level().mistakesCount, 0);
  EXPECT_EQ(Level().stats.symbolsEnter, 0);
  EXPECT_TRUE(Heard().contains("qtv-gameplay_music-basic"));
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, AtRestThePlayerSetsTheSoundReadsTheRulesAndStartsAgain) {
  StartInLobby();
  EnterLevel();
  TypeSolution();
  const auto tap = [](const char* button) {
    Player::Click(button);
    Loop::RunFor(1);
  };
  tap("settingsBtn");
  Player::Shoot("play-paused");
  tap("Sound/switch");
  EXPECT_FALSE(Service<IUserProfileSettings>().IsSoundsOn());
  tap("Sound/switch");
  EXPECT_TRUE(Service<IUserProfileSettings>().IsSoundsOn());
  tap("gameGuideButton");
  Player::Shoot("play-guide");
  tap("GameplayGuidePopupView/Window/closeButton");

  // The first tap warns and the letter stays. Continuing drops the warning, so after the next
  // pause the first tap must warn again and not restart at once.
  tap("restartButton");
  Player::Shoot("play-restart-warning");
  EXPECT_EQ(Level().stats.symbolsEnter, 1);
  tap("continueButton");
  tap("settingsBtn");
  tap("restartButton");
  EXPECT_EQ(Level().stats.symbolsEnter, 1) << "each pause warns anew";
  tap("restartButton");
  EXPECT_EQ(Level().stats.symbolsEnter, 0);
  EXPECT_FALSE(Player::IsThere("GameplaySettingsPopupView"));
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

// Both kinds of ad fail after a wait of 0.2 seconds, so the exception reaches the caller when it
// resumes from its co_await and not at the call. Everything else is inherited.
struct BrokenAds final : AbsentAds {
  Task<bool> TryShowInterstitialAdAsync(AdPlacementTrigger, CancellationToken) override {
    co_await engine::Delay(0.2);
    throw std::runtime_error("the ad broke off");
  }
  Task<RewardAdResult> RequestRewardAsync(std::string, int, CancellationToken) override {
    co_await engine::Delay(0.2);
    throw std::runtime_error("the ad broke off");
  }
};

TEST_F(Play, ABrokenAdStillLeadsFromThePictureToThePhrase) {
  StartInLobby();
  EnterLevel();
  // Bound after the level is entered and before PlayInstead, which makes its session from this
  // same container, so that the new session meets the broken ads.
  TheGame().Project().Resolve<engine::Container>("Gameplay").Bind<IGameplayAdManager>().To<BrokenAds>().AsSingle();
  PlayInstead(LevelType::Basic, CipherType::Numbers, MechanicType::Pictures);
  Loop::RunFor(1);
  ASSERT_TRUE(Level().HasPicture());
  // Solve waits for the phrase after the picture and fails if it never comes. The broken ad is
  // logged, so the log is searched for it and no empty error list is expected.
  Solve();
  EXPECT_TRUE(log.Has("the ad broke off"));
}

TEST_F(Play, AdsThatBreakOffHoldNobodyUp) {
  StartInLobby();
  EnterLevel();
  TheGame().Project().Resolve<engine::Container>("Gameplay").Bind<IGameplayAdManager>().To<BrokenAds>().AsSingle();
  const auto tap = [](const char* button) {
    Loop::RunFor(1);
    Player::Click(button);
    Loop::RunFor(1);
  };
  MakeMistakes(3);
  tap("reviveButton");
  // The free revival has left 1 mistake, and two more make 3. The second revival needs an ad,
  // which breaks off, so the 3 must stay.
  MakeMistakes(2);
  tap("reviveButton");
  EXPECT_EQ(Level().mistakesCount, 3) << "no ad, no second chance";
  tap("restartButton");
  // Two taps with no frame between them, after the one that brought the warning. The ad is asked
  // for and breaks off once, and one restart follows.
  for (int tap = 0; tap < 2; ++tap) Player::Click("restartButton");
  Loop::RunFor(1);
  ASSERT_TRUE(ReachState(GameState::Gameplay));
  Loop::RunFor(2);
  EXPECT_EQ(Level().mistakesCount, 0);
  EXPECT_EQ(Told("restart revive"), 1);

  int lobbies = 0;
  const auto opened = Service<INavigation>().OnOpenWindowHandler().Subscribe(
      [&](const Route& route) { lobbies += route == NavigationRoutes::LobbyScene; });
  tap("settingsBtn");
  // The player asks for the lobby and takes it back in the same moment, before a broken ad has had
  // its 0.2 seconds. When it ends, the lobby must not open after all.
  Player::Click("backToLobbyButton");
  Player::Click("continueButton");
  Loop::RunFor(1);
  EXPECT_EQ(lobbies, 0) << "the player has thought better of it";
  EXPECT_TRUE(Heard().contains("qtv-gameplay_music-basic"));
  tap("settingsBtn");
  // Tapped twice on purpose: the lobby has to open once, so the count goes from 0 to 1 and not to
  // 2.
  Player::Click("backToLobbyButton");
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(2);
  EXPECT_EQ(lobbies, 1);
  EXPECT_TRUE(log.Has("the ad broke off"));
}

TEST_F(Play, ARestartAmidAMistakeLocksNothing) {
  StartInLobby();
  EnterLevel();
  TypeWrongLetter();
  // The mistake is still being shown after a tenth of a second. If the restart left the keyboard
  // locked, Solve would lose its taps and fail on its count of them.
  Loop::RunFor(0.1);
  Service<IRestartLevelService>().Restart(LevelType::Basic);
  Loop::RunFor(1);
  Solve();
  EXPECT_EQ(Errors(), Lines());
}

// The picture stage hides the quote, and its end must show it again.
TEST_F(Play, AnotherLevelReplacesAPictureStage) {
  StartInLobby();
  EnterLevel();
  const auto hasQuote = [] { return Player::Find("quoteHintView").Find("Button")->ActiveSelf(); };
  PlayInstead(LevelType::Basic, CipherType::Numbers, MechanicType::Pictures);
  Loop::RunFor(1);
  EXPECT_TRUE(Level().HasPicture());
  EXPECT_FALSE(hasQuote());
  PlayInstead(LevelType::Star, CipherType::NoteColor, MechanicType::None);
  // After 0.6 seconds the intro of the star level is on its way; the longer wait below lets it end
  // before the quote is looked for.
  Loop::RunFor(0.6);
  Player::Shoot("play-star-intro");
  Loop::RunFor(1.5);
  Player::Shoot("play-star");
  EXPECT_TRUE(hasQuote());

  Player::Click("skipButton");
  Loop::RunFor(0.5);
  Player::Click("skipButton");
  EXPECT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, APictureStageIsLeftInSilence) {
  StartInLobby();
  EnterLevel();
  PlayInstead(LevelType::Basic, CipherType::Numbers, MechanicType::Pictures);
  // Silence here means that leaving logs no error; sounds aren't looked at.
  Loop::RunFor(1);
  Player::Click("settingsBtn");
  Loop::RunFor(1);
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, ATapShowsInTheSameFrame) {
  StartInLobby();
  EnterLevel();
  // Taken before the tap, because the selection moves on with it and would then name another
  // letter.
  const PhraseLetterModel& letter = GetSelectedPhraseLetter(Level().phrase);
  const engine::Vector2 key =
      Stage().presenter->GetPresenter<IGameplayKeyboardPresenter>()->GetLetterPosition(*letter.alphabetLetter);
  // The key is held until its own movement has ended and nothing needs drawing. Only from this
  // rest does the need to draw after the release prove that the tap caused it.
  engine::Input::PointerDown(key);
  Loop::RunFor(0.5);
  Player::Shoot("play-pressed");
  EXPECT_FALSE(engine::SceneTree::NeedsDrawing());
  engine::Input::PointerUp(key);
  // Exactly one step: a letter that opens a frame later fails the test.
  Loop::Step();
  EXPECT_NE(letter.state, PhraseLetterState::Hidden);
  EXPECT_TRUE(engine::SceneTree::NeedsDrawing());
  Loop::RunFor(1);
  EXPECT_EQ(Player::Find("hintView").Get<engine::CanvasGroup>()->Alpha(), 0) << "the source is told once";
}

// Whoever has missed a cell goes on with the word before the first mistake is seen.
TEST_F(Play, FiveWrongLettersInAFlowAreTwoMistakesAtMost) {
  StartInLobby();
  EnterLevel();
  // The pauses reach from 0.15 to 0.4 seconds, so the five letters take between 0.75 and 2
  // seconds. A third mistake would lose the level.
  for (const double pause : {0.15, 0.2, 0.3, 0.4}) {
    for (int i = 0; i < 5; ++i) {
      TypeWrongLetter();
      Loop::RunFor(pause);
    }
    EXPECT_LE(Level().mistakesCount, 2) << pause << " s apart";
    // Each pause begins with no mistakes; without the restart those of the round before would add
    // up.
    Service<IRestartLevelService>().Restart(LevelType::Basic);
    Loop::RunFor(2);
  }
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, ADoubleTapOnTheLampSpendsOneHint) {
  StartInLobby();
  // Eight lamps are enough for the four rounds, which spend one each, so no round meets an empty
  // stock and its ad.
  Service<IBoosterInventoryManager>().GiveBooster(BoosterIds::OpenLetterBooster, 8, "test", "test");
  EnterLevel();
  for (const double pause : {0.0, 0.1, 0.3, 0.45}) {
    // Read in each round, so that exactly one lamp less is expected whatever the rounds before
    // have spent.
    const int lamps = Lamps();
    Player::Click("OpenLetterBoosterView");
    Loop::RunFor(pause);
    Player::Click("OpenLetterBoosterView");
    Loop::RunFor(1);
    EXPECT_EQ(Lamps(), lamps - 1) << pause << " s apart";
  }
  EXPECT_EQ(Errors(), Lines());
}

// As they come in after a frame that took long.
TEST_F(Play, TapsThatArriveTogetherAllCount) {
  StartInLobby();
  EnterLevel();
  int taps = 0;
  for (const PhraseLetterModel& letter : Level().phrase.letters) {
    // Letters that are open from the start are passed over, as the selection does, and four taps
    // are enough.
    if (letter.state != PhraseLetterState::Hidden || taps == 4) continue;
    const engine::Vector2 key =
        Stage().presenter->GetPresenter<IGameplayKeyboardPresenter>()->GetLetterPosition(*letter.alphabetLetter);
    // No frame runs between the taps. Each must still be judged by the selection the one before it
    // has left, or the right letter for the second cell would count as a mistake in the first.
    engine::Input::PointerDown(key);
    engine::Input::PointerUp(key);
    ++taps;
  }
  Loop::RunFor(0.2);
  EXPECT_EQ(Level().stats.symbolsEnter, 4);
  EXPECT_EQ(Level().mistakesCount, 0);
}

TEST_F(Play, ALevelIsWonAlsoWhenItsLastLettersCannotBeShown) {
  StartInLobby();
  EnterLevel();
  // From now on each completed letter of this stage makes a reaction fail. The handle is held to
  // the end of the test, and the level must be won by its model even so.
  const auto broken = Stage().session->RegisterActionReaction<CompletePhraseLetterAction>(
      [](auto, auto) -> Task<> { throw std::runtime_error("no such cell"); });
  Solve();
  EXPECT_TRUE(Player::IsThere("nextButton"));
  EXPECT_TRUE(log.Has("no such cell"));
}

TEST_F(Play, ALevelIsLeftFromThePausePopupAndWhenItIsLost) {
  // Clears the recorded calls before the start, so that the count of "gamedays" below covers this
  // run and shows one report for two visits to the level.
  engine::StandIn::Reset();
  StartInLobby();
  EnterLevel();
  Player::Click("settingsBtn");
  Loop::RunFor(1);
  Player::Click("continueButton");
  Loop::RunFor(1);
  TypeSolution();
  EXPECT_EQ(Level().stats.symbolsEnter, 1);
  Player::Click("settingsBtn");
  Loop::RunFor(1);
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_FALSE(Player::IsThere("backToLobbyButton")) << "the popup fades over the lobby, which comes into view now";
  Loop::RunFor(0.5);

  EnterLevel();
  EXPECT_EQ(Told("gamedays"), 1);
  MakeMistakes(3);
  Loop::RunFor(1);
  Player::Click("backToLobbyButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(1);
  // The lost level is entered again as it was left, with its popup, and doesn't begin anew.
  EnterLevel();
  EXPECT_TRUE(Player::IsThere("GameLosePopupView")) << "a lost level waits for a decision";
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Play, IsHeardAndFeltUnlessThePlayerMindsIt) {
  using Names = std::set<std::string>;
  StartInLobby();
  EXPECT_EQ(Heard(), Names({"qtv-general_music-lobby"}));
  EnterLevel();
  EXPECT_EQ(Heard(), Names({"qtv-gameplay_music-basic"}));
  // Forgets the calls made on the way here, so that the vibration counted below belongs to the
  // typed letter.
  engine::StandIn::Reset();
  TypeSolution();
  Loop::Step();
  EXPECT_TRUE(Heard().contains("qtv-gameplay_keyboard"));
  EXPECT_GT(Told("Haptics.Preset"), 0);

  auto& settings = Service<IUserProfileSettings>();
  // Switched off in the middle of a level, where the change must be felt at once and not from the
  // next level on.
  settings.SetMusicState(false);
  settings.SetSoundsState(false);
  settings.SetVibrationState(false);
  engine::StandIn::Reset();
  MakeMistakes(1);
  EXPECT_EQ(Heard(), Names());
  EXPECT_EQ(Told("Haptics.Preset"), 0);
  settings.SetMusicState(true);
  // The music comes back alone, since the sounds are still off. For the same reason nothing at all
  // is heard once the level is won and its music has ended.
  EXPECT_EQ(Heard(), Names({"qtv-gameplay_music-basic"}));
  Solve();
  EXPECT_EQ(Heard(), Names());
  BackToLobby();
  EXPECT_EQ(Heard(), Names({"qtv-general_music-lobby"}));
}

}  // namespace
}  // namespace game
