#include "backend/GrpcWeb.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/online/ZephraneModule/Infrastructure/Wire.h"
#include "game/player/UserProfile/Infrastructure/NoAdsTemporaryOfferData.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "tests/App/Play.h"
#include "zephrane/protocol/functional/system/v1/system_service.pb.h"

namespace game {
namespace {

using engine::Clock;
using engine::HttpAnswer;
using engine::HttpRequest;
using engine::Player;

// A story and paid days without ads have five hours left when the player puts the game away. The device shows another
// time when it comes back.
class Away : public Play {
 protected:
  Away() {
    hasAds = true;
    SetZone("MADRID-1");
  }
  ~Away() override {
    End();
    unsetenv("TZ");
  }
  static void SetZone(const char* zone) { setenv("TZ", zone, 1); }

  void BeginStoryAndDays() {
    StartInLobby();
    for (const TutorialType lesson : engine::ValuesOf<TutorialType>())
      Service<ITutorialService>().CompleteTutorial(lesson);
    WinLevels(13);
    for (int visit = 0; visit < 3; ++visit) {
      EnterLobbyAfterWin();
      Loop::RunFor(6);
    }
    WelcomeWhoWasWon();
    GreetEvents();
    const int64_t end = Clock::UtcNow().time_since_epoch() / std::chrono::seconds(1) + kFiveHours;
    Service<IStoryEventService>().SetEndEventTime(end);
    Service<IUserProfile>().Change<NoAdsTemporaryOfferData>([end](auto& data) { data.adFreeUntil = end; });
    Service<IInventoryProvider>().CurrentInventory()->OnBalanceLoaded.Raise();
    Loop::RunFor(2);
    ExpectBothToGoOn();
  }
  static void PutAway(const std::function<void()>& whatHappens) {
    Player::SetFocus(false);
    Player::SetPaused(true);
    whatHappens();
    Player::SetPaused(false);
    Player::SetFocus(true);
    Loop::RunFor(3);
  }
  void ExpectStoryToGoOn() {
    IStoryEventService& story = Service<IStoryEventService>();
    ASSERT_EQ(story.State().Value(), StoryEventState::EventInProgress);
    EXPECT_NEAR(story.ActiveStoryEvent()->timeLeft->Value(), kFiveHours, 300);
  }
  void ExpectNoAds() {
    EXPECT_EQ(Service<INoAdsTemporaryOfferService>().State().Value(), OfferState::Collected);
    EXPECT_FALSE(Service<IInterstitialAdFacade>().IsAdEnabled() || Service<IBannerAdFacade>().IsAdEnabled());
  }
  void ExpectBothToGoOn() {
    ExpectStoryToGoOn();
    ExpectNoAds();
    EXPECT_NEAR(Service<INoAdsTemporaryOfferService>().AdFreeTimeLeft().Value(), kFiveHours, 300);
  }

  static constexpr int64_t kFiveHours = 5 * 3600;
};

TEST_F(Away, AFlightTakesNoTimeFromThem) {
  BeginStoryAndDays();
  SetNetwork([](const HttpRequest&) -> std::optional<HttpAnswer> {
    throw engine::HttpException(engine::HttpError::Connection, "in the air");
  });
  PutAway([] { SetZone("TOKYO-9"); });
  ExpectBothToGoOn();
  EnterLobbyAfterWin();
  Loop::RunFor(5);
  ExpectBothToGoOn();
  Player::Click("StoryEventWidgetView/openButton");
  EXPECT_TRUE(Reach("StoryEventPopupView", 10));
}

TEST_F(Away, AClockThatWasSetAheadEndsNothingForGood) {
  BeginStoryAndDays();
  bool isTimeTold = false;
  SetNetwork([&isTimeTold](const HttpRequest& request) -> std::optional<HttpAnswer> {
    if (!isTimeTold || !request.url.ends_with("GetTime"))
      throw engine::HttpException(engine::HttpError::Connection, "no network");
    wire::system::v1::GetTimeResponse answer;
    answer.mutable_time()->set_seconds((Clock::UtcNow().time_since_epoch() - std::chrono::days(1)) /
                                       std::chrono::seconds(1));
    return HttpAnswer{200, {}, backend::AnswerBody(answer.SerializeAsString())};
  });
  PutAway([] { Clock::Set(Clock::UtcNow() + std::chrono::days(1)); });
  EXPECT_EQ(Service<IStoryEventService>().State().Value(), StoryEventState::EventEnded);
  ExpectNoAds();

  isTimeTold = true;
  Player::Click("StoryEventWidgetView/openButton");
  EXPECT_TRUE(Reach("StoryEventPopupView", 10));
  ExpectStoryToGoOn();
  Loop::RunFor(60);
  ExpectBothToGoOn();
}

}  // namespace
}  // namespace game
