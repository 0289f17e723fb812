#include "engine/core/Time.h"
#include "engine/device/Device.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventModule/Infrastructure/IStoryEventLevels.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventData.h"
#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "tests/App/Play.h"

namespace game {
namespace {

using engine::Player;

// Whole events, from the lobby's welcome to their end, by the testers' clock.
class Events : public Play {
 protected:
  ~Events() override { engine::Device::Info().launchAddress.clear(); }

  void StartInLobby() {
    Start(screen, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
    if (isOffline) LoseNetwork({"/configs/", "/downloads/"});
    ASSERT_TRUE(ReachState(GameState::Lobby));
    if (isOffline) LoseNetwork({""});
    Loop::RunFor(2);
  }
  // No request for an address with such a part gets through.
  void LoseNetwork(const std::vector<std::string>& parts) {
    SetNetwork([parts](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
      for (const std::string& part : parts)
        if (request.url.find(part) != request.url.npos)
          throw engine::HttpException(engine::HttpError::Connection, "no network");
      return std::nullopt;
    });
  }
  // Somebody who has won so many levels, and knows all but what these lessons tell.
  void Begin(int levels, const std::vector<TutorialType>& unknown) {
    StartInLobby();
    for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
      if (std::ranges::count(unknown, lesson) == 0) Service<ITutorialService>().CompleteTutorial(lesson);
    Service<IJourneyProgressModel>().SetTotalCompleteLevels(levels);
    StartInLobby();
  }
  // The lobby, so many days later, after another won level.
  void Visit(double days = 0) {
    engine::Clock::Set(engine::Clock::UtcNow() + std::chrono::seconds(static_cast<int64_t>(days * 86400)));
    WinLevels(1);
    EnterLobbyAfterWin();
    Loop::RunFor(5);
  }
  // Taps whatever asks for it, until this is there and nothing asks any more. Takes a picture of each, and its name.
  bool TapUntil(const std::string& wanted) {
    constexpr const char* kButtons[] = {"ProfileRewardStatusPopupView/Window/closeButton",
                                        "StoryEventNewsPopupView/Window/closeButton",
                                        "StoryEventTimeIsUpProposalPopupView/Window/continueButton",
                                        "StoryEventRewardPopupView/Window/continueButton",
                                        "StoryEventExchangePopupView/Window/continueButton",
                                        "HolidayEventOfferView/Window/closeButton",
                                        "StarLevelOfferPopupView/Window/closeButton",
                                        "InteractableTutorialItemView/Window/button",
                                        "InteractableTutorialItemView/button",
                                        "InteractableTutorialItemView"};
    seen.clear();
    for (int idle = 0; idle < 4;) {
      Loop::RunFor(1.5);
      const auto button = std::ranges::find_if(kButtons, [](const char* path) { return Player::IsThere(path); });
      if (button == std::end(kButtons)) {
        if (Player::IsThere(wanted)) return true;
        ++idle;
        continue;
      }
      Shoot();
      seen.insert(std::string(*button).substr(0, std::string(*button).find('/')));
      Player::Click(*button);
    }
    return false;
  }
  // As if they had been played.
  void WinEventLevels(StoryEventType type, int count) {
    for (; count > 0; --count) TheGame().Project().Resolve<IStoryEventLevelService>(type).CompleteActiveLevel();
  }
  void Shoot() { Player::Shoot(name + "-" + std::to_string(++pictures)); }
  void OpenAlbum(const std::string& card) {
    Player::Click(card + "/openButton");
    ASSERT_TRUE(TapUntil(kAlbum));
    Shoot();
  }
  void CloseAlbum() {
    Loop::RunFor(3);
    Shoot();
    Player::Click("Corners/closeButton");
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  }
  void PlayFromAlbum() {
    Player::Click("Window/actionButton");
    ASSERT_TRUE(ReachState(GameState::Gameplay));
    Loop::RunFor(2);
    Solve();
  }

  static constexpr char kAlbum[] = "StoryEventPopupView";
  engine::Vector2 screen = {1080, 1920};
  bool isOffline = false;
  std::string name;
  int pictures = 0;
  std::set<std::string> seen;
};

TEST_F(Events, AStoryIsPlayedFromItsWelcomeToItsEnd) {
  name = "story";
  const std::string card = "StoryEventWidgetView";
  Begin(10, {TutorialType::StoryEventOfferLobby, TutorialType::StoryEventAlbum});
  Visit();
  EXPECT_FALSE(Player::IsThere(card));
  Visit();
  ASSERT_TRUE(TapUntil(card));
  EXPECT_EQ(Service<ILevelProgressManager>().CompletedLevels(), 12);
  OpenAlbum(card);
  PlayFromAlbum();
  Player::Click("nextButton");
  ASSERT_TRUE(TapUntil(kAlbum));
  CloseAlbum();

  Visit(6.5);
  ASSERT_TRUE(TapUntil(card));
  WinEventLevels(StoryEventType::Story, 18);
  OpenAlbum(card);
  PlayFromAlbum();
  Player::Click("nextButton");
  ASSERT_TRUE(TapUntil(kAlbum));
  CloseAlbum();
  Visit(1);
  ASSERT_TRUE(TapUntil(card));
  EXPECT_TRUE(seen.contains("StoryEventTimeIsUpProposalPopupView"));
  EXPECT_EQ(Service<IStoryEventService>().State().Value(), StoryEventState::EventInProgress);
  OpenAlbum(card);
  PlayFromAlbum();

  // The game is killed while the last win is told.
  const int lamps = Lamps();
  StartInLobby();
  ASSERT_TRUE(TapUntil(card));
  OpenAlbum(card);
  EXPECT_EQ(Lamps(), lamps + 5);
  for (int page = 0; page < 2; ++page) {
    Player::Click("HorizontalGroup/nextButton");
    Loop::RunFor(1);
    Shoot();
  }
  CloseAlbum();
  Visit(2);
  ASSERT_TRUE(TapUntil("playButton"));
  EXPECT_TRUE(seen.contains("StoryEventNewsPopupView"));
  EXPECT_FALSE(Player::IsThere(card));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Events, OnceDownloadedTheyNeedNoNetwork) {
  name = "story-de";
  screen = {1080, 2340};
  const std::string card = "StoryEventWidgetView";
  Begin(10, {});
  Service<ILanguageService>().ChangeLanguage("de");
  WinLevels(10);
  Visit();
  Visit();
  ASSERT_TRUE(TapUntil(card));
  isOffline = true;
  StartInLobby();
  ASSERT_TRUE(TapUntil(card));
  OpenAlbum(card);
  PlayFromAlbum();
  Player::Click("nextButton");
  ASSERT_TRUE(TapUntil(kAlbum));
  CloseAlbum();
  EXPECT_EQ(Service<IStoryEventService>().ActiveStoryEvent()->LevelsCompleted(), 1);
}

TEST_F(Events, ComeWithTheirLevelsIntoAnotherLanguage) {
  const std::string card = "StoryEventWidgetView";
  Begin(10, {});
  for (int i = 0; i < 2; ++i) Visit();
  ASSERT_TRUE(TapUntil(card));
  SetNetwork(nullptr, [](const engine::HttpRequest& request) {
    return request.url.find("StoryEventLevels") == request.url.npos ? 0 : 8;
  });
  for (const char* const language : {"de", "uk"}) {
    Service<ILanguageService>().ChangeLanguage(language);
    EnterLobbyAfterWin();
    Loop::RunFor(3);
    EXPECT_FALSE(Player::IsThere(card)) << "its levels are still on their way";
  }
  ASSERT_TRUE(Reach(card, 20));
  OpenAlbum(card);
  PlayFromAlbum();
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Events, AFestivalIsPaidWithWhatLiesOnLetters) {
  name = "festival";
  const std::string card = "HolidayStoryEventWidgetView";
  Begin(13, {TutorialType::HolidayStoryEventOfferLobby, TutorialType::HolidayStoryEventAlbum,
             TutorialType::HolidayStoryEventChapter});
  Service<IUserProfile>().Change<StoryEventData>([](auto& data) { data.completedEvents = {"WhoseParcel"}; });
  const auto finds = [this] { return Service<ICurrencyManager>().GetAmountById(CurrencyIds::Holiday); };
  Visit();
  EXPECT_FALSE(Player::IsThere(card));
  Visit();
  ASSERT_TRUE(TapUntil(card));
  EXPECT_EQ(Service<ILevelProgressManager>().CompletedLevels(), 15);
  OpenAlbum(card);
  EXPECT_EQ(finds(), 10);
  PlayFromAlbum();
  Player::Click("nextButton");
  ASSERT_TRUE(TapUntil(kAlbum));
  Shoot();
  EXPECT_EQ(finds(), 10) << "the first level is free";

  // A player who is thrown out before the level begins pays for it once.
  Player::Click("Window/actionButton");
  StartInLobby();
  ASSERT_TRUE(TapUntil("playButton"));
  OpenAlbum(card);
  PlayFromAlbum();
  EXPECT_EQ(finds(), 5);
  Player::Click("nextButton");
  ASSERT_TRUE(TapUntil(kAlbum));
  CloseAlbum();

  Visit(1);
  ASSERT_TRUE(TapUntil("playButton"));
  EXPECT_EQ(finds(), 8);
  const int lamps = Lamps();
  WinEventLevels(StoryEventType::Holiday, 5);
  OpenAlbum(card);
  EXPECT_EQ(Lamps(), lamps + 1);
  CloseAlbum();
  WinEventLevels(StoryEventType::Holiday, 14);
  Visit();
  ASSERT_TRUE(TapUntil(kAlbum)) << "the lobby opens the album for the rewards";
  Shoot();
  EXPECT_EQ(finds(), 0);
  EXPECT_GT(Lamps(), lamps + 3);
  CloseAlbum();
  causedErrors = {"The session is missing"};  // the login runs out in so many days
  Visit(35);
  ASSERT_TRUE(TapUntil("playButton"));
  EXPECT_TRUE(seen.contains("StoryEventNewsPopupView"));
  EXPECT_FALSE(Player::IsThere(card));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Events, AWelcomeThatWasCutShortComesAgain) {
  name = "welcome";
  Begin(10, {TutorialType::StoryEventOfferLobby});
  Visit();
  Visit();
  StartInLobby();
  ASSERT_TRUE(Player::IsThere("StoryEventNewsPopupView"));
  StartInLobby();
  ASSERT_TRUE(TapUntil("StoryEventWidgetView"));
  EXPECT_TRUE(seen.contains("StoryEventNewsPopupView"));
  EXPECT_EQ(Errors(), Lines());
}

TEST_F(Events, TheFestivalWaitsForWhoHasOpenedTheStory) {
  Begin(16, {TutorialType::StoryEventOfferLobby});
  for (int i = 0; i < 2; ++i) Visit();  // one lobby chooses the events, the next begins them
  WelcomeWhoWasWon();
  ASSERT_TRUE(Reach("StoryEventNewsPopupView", 10));
  Loop::RunFor(1);
  Player::Click("StoryEventNewsPopupView/Window/closeButton");
  Loop::RunFor(3);
  Player::Click("StoryEventWidgetView/openButton");  // its lesson points there, and ends with the tap
  Loop::RunFor(5);
  EXPECT_TRUE(Player::IsThere(kAlbum));
  EXPECT_FALSE(Player::IsThere("StoryEventNewsPopupView"));
  Player::Click("Corners/closeButton");
  EXPECT_TRUE(Reach("StoryEventNewsPopupView", 5));
}

}  // namespace
}  // namespace game
