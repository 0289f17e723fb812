#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Loop;
using engine::Player;

class GiftInStore : public WholeGame {
 protected:
  ~GiftInStore() override {
    End();
    engine::Clock::Set(std::nullopt);
  }

  void EnterLobby() {
    Start({1080, 1920}, {"com.phrasewalk.game://debugTools?localtime=true", "", ""});
    ASSERT_TRUE(ReachState(GameState::Lobby));
    Loop::RunFor(1);
  }
  void WinLevels(int count) {
    ILevelManager& levels = Service<ILevelManager>();
    for (int i = 0; i < count; ++i)
      levels.CompleteLevel(levels.CreateLevelByType(LevelType::Basic, false)->levelType, 10);
  }
  int Lamps() { return Service<IInventoryProvider>().CurrentInventory()->GetCount("booster/openLetter"); }
  static bool HasBadge() { return Player::IsThere("timerGiftBadgeContainer"); }
};

TEST_F(GiftInStore, IsCollectedAndComesBackAfterFourHours) {
  engine::Clock::Set(engine::Clock::UtcNow());
  EnterLobby();
  WinLevels(2);
  EXPECT_TRUE(Loop::RunUntil(HasBadge, 5));
  const int lamps = Lamps();
  Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
  Loop::RunFor(0.6);
  Player::Click("collectButton");
  for (int i = 0; i < 10; ++i) {
    Loop::RunFor(0.35);
    Player::Shoot("store-gift-" + std::to_string(i));
  }
  EXPECT_EQ(Lamps(), lamps + 1);
  EXPECT_FALSE(Player::IsThere("collectButton"));

  const engine::UtcTime collected = engine::Clock::UtcNow();
  engine::Clock::Set(collected + std::chrono::hours(1));
  EnterLobby();
  EXPECT_FALSE(HasBadge());
  Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
  Loop::RunFor(0.6);
  Player::Shoot("store-gift-locked");
  EXPECT_FALSE(Player::IsThere("collectButton"));
  Player::Click("closeButtons");

  engine::Clock::Set(collected + std::chrono::hours(4));
  Loop::RunFor(2);
  EXPECT_TRUE(HasBadge());
  EXPECT_EQ(Errors(), Lines());
}

}  // namespace
}  // namespace game
