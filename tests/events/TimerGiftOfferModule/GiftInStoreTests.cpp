/*
 * Follows the gift in the lobby's store through one round: it is collected, its badge is gone an
 * hour later, and the badge is back after four hours. EnterLobby starts the game anew at a given
 * time, while the last jump of the clock happens within a running game.
 */
#include "engine/device/Device.h"
#include "engine/widgets/Text.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Player;

class GiftInStore : public WholeGame {
 protected:
  GiftInStore() { engine::Device::Info().isDevelopment = true; }
  ~GiftInStore() override {
    // The game ends before the flag goes back, and the flag goes back because the device's data
    // outlives this test.
    End();
    engine::Device::Info().isDevelopment = false;
  }

  void EnterLobby(engine::UtcTime time) {
    Start({1080, 1920}, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
    engine::Clock::Set(time);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  }
  static bool HasBadge() { return Player::IsThere("timerGiftBadgeContainer"); }
};

TEST_F(GiftInStore, IsCollectedAndComesBackAfterFourHours) {
  EnterLobby(engine::Clock::UtcNow());
  WinLevels(2);
  EXPECT_TRUE(Loop::RunUntil(HasBadge, 5));
  const int lamps = Lamps();
  Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
  Loop::RunFor(0.8);
  Player::Click("collectButton");
  Loop::RunFor(0.5);
  Player::Shoot("store-gift-flies");
  Loop::RunFor(3);
  EXPECT_EQ(Lamps(), lamps + 1);
  EXPECT_FALSE(Player::IsThere("collectButton"));

  const engine::UtcTime collected = engine::Clock::UtcNow();
  EnterLobby(collected + std::chrono::hours(1));
  EXPECT_FALSE(HasBadge());
  Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
  Loop::RunFor(0.8);
  Player::Shoot("store-gift-locked");
  // The time was noted some seconds after the click, so an hour later slightly less than three
  // hours are left.
  EXPECT_EQ(Player::Find("timerText").Get<engine::Text>()->GetText().substr(0, 7), "02h 59m");
  Player::Click("closeButtons");

  engine::Clock::Set(collected + std::chrono::hours(4));
  Loop::RunFor(2);
  EXPECT_TRUE(HasBadge());
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
