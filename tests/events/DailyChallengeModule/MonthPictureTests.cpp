#include "engine/device/Device.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/CalendarImageLoaderProvider.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

class MonthPictures : public WholeGame {
 protected:
  void StartInLobby() {
    Start();
    ASSERT_TRUE(ReachState(GameState::Lobby));
  }
  // Waits for the picture as the calendar does, and tells how long it took.
  double Load(int year, int month) {
    loader = Service<CalendarImageLoaderProvider>().GetOrCreateLoader(year, month);
    const double start = engine::Time::Real();
    const Task<> waiting = loader->WaitUntilLoaded({});
    EXPECT_TRUE(Loop::RunUntil([&] { return waiting.IsFinished(); }, 60));
    return engine::Time::Real() - start;
  }
  std::shared_ptr<CalendarMonthLoaderModel> loader;
};

TEST_F(MonthPictures, OneThatWasMadeForItsMonthIsDownloadedOnceAndOthersAreNotAskedFor) {
  StartInLobby();
  EXPECT_EQ(Load(2027, 2), 0);
  EXPECT_FALSE(loader->CalendarSprite());
  Load(2027, 1);
  ASSERT_TRUE(loader->CalendarSprite());
  EXPECT_EQ(loader->CalendarSprite()->Size(), engine::Vector2(1008, 868));
  EXPECT_EQ(Errors(), Lines());

  loader.reset();
  StartInLobby();
  SetNetwork([](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
    ADD_FAILURE() << request.url << " is on the device";
    return std::nullopt;
  });
  Load(2027, 1);
  EXPECT_TRUE(loader->CalendarSprite());
}

TEST_F(MonthPictures, NobodyWaitsLongForASilentHost) {
  StartInLobby();
  bool isSilent = true;
  SetNetwork([&](const engine::HttpRequest&) -> std::optional<engine::HttpAnswer> {
    if (isSilent) throw engine::HttpException(engine::HttpError::Connection, "silence");
    return std::nullopt;
  });
  EXPECT_NEAR(Load(2027, 1), 5, 0.2);
  EXPECT_FALSE(loader->CalendarSprite());
  isSilent = false;
  EXPECT_TRUE(Loop::RunUntil([&] { return bool(loader->CalendarSprite()); }, 60)) << "it comes late";
}

TEST_F(MonthPictures, TheChallengeThatHasJustOpenedIsInTheLobbyAtTheNextStart) {
  using namespace std::chrono_literals;
  StartInLobby();
  Service<ILevelProgressManager>().SetTotalCompletedLevels(5);
  End();
  engine::Device::Info().isDevelopment = true;
  engine::Clock::Set(engine::Clock::ToUtc(std::chrono::local_days(2027y / 1 / 5) + 12h));
  Start({1080, 1920}, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_EQ(Service<IOfferManager>().GetOfferState(OfferNames::DailyChallengeOffer), OfferState::Ready);
  EXPECT_TRUE(engine::Player::IsThere("DailyChallengeWidgetView"));
}

}  // namespace
}  // namespace game
