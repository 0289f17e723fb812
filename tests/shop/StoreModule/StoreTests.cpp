#include "engine/platform/StandIn.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::Player;
using engine::StandIn;

class Store : public WholeGame {
 protected:
  // The lobby of a player who has won so many levels.
  void EnterLobby(int completedLevels = 2) {
    Start();
    ASSERT_TRUE(ReachState(GameState::Lobby));
    if (Service<IStoreService>().Available().Value()) return;
    ILevelProgressManager& journey = Service<ILevelProgressManager>();
    JourneyProgress progress;
    for (int i = 0; i < completedLevels; ++i) progress.CompleteBasicLevel();
    JourneyData data;
    data.journeyProgressByLanguages = {{"en", progress}};
    Service<IUserProfile>().Set(std::move(data));
    journey.LevelCompleted.Raise("en", completedLevels);
    ASSERT_TRUE(Loop::RunUntil([&] { return Service<IStoreService>().Available().Value(); }, 10));
  }
  void OpenStore() {
    Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
    Loop::RunFor(0.6);
  }
  size_t Purchases() { return Service<IUserProfile>().Get<StoreGeneralData>().purchasesHistory.size(); }
};

TEST_F(Store, SellsHintsAndSaysHowEveryPurchaseEnded) {
  EnterLobby();
  const int before = Lamps();
  OpenStore();
  Player::Shoot("store");
  Player::Click("buyButton");
  Loop::RunFor(0.05);
  Player::Shoot("store-loading");
  ASSERT_TRUE(Reach("Thanks", 5));
  Loop::RunFor(0.6);
  Player::Shoot("store-bought");
  EXPECT_EQ(Lamps() - before, 5);
  EXPECT_TRUE(std::ranges::any_of(StandIn::Calls(), [](const std::string& call) {
    return call.find("booster received") != std::string::npos && call.find("in shop buy") != std::string::npos;
  }));
  Loop::RunFor(2);
  EXPECT_FALSE(Player::IsThere("Thanks"));

  StandIn::Script("Purchases.Buy", {R"("UserCancelled")", R"("Defer")"});
  Player::Click("buyButton");
  ASSERT_TRUE(Reach("Sorry", 5));
  Loop::RunFor(0.5);
  Player::Shoot("store-cancelled");
  Loop::RunFor(3);

  Player::Click("buyButton");
  ASSERT_TRUE(Reach("continueButton", 5));
  Loop::RunFor(0.5);
  Player::Shoot("store-deferred");
  Player::Click("continueButton");
  Loop::RunFor(15);
  EXPECT_FALSE(Player::IsThere("Thanks")) << "nothing may come over the store";
  Player::Click("closeButtons");
  ASSERT_TRUE(Reach("Thanks", 7));
  EXPECT_EQ(Lamps() - before, 10);
  EXPECT_EQ(Purchases(), 0u);
}

TEST_F(Store, BringsWhatWasPaidBeforeTheGameWasKilled) {
  EnterLobby();
  const int before = Lamps();
  OpenStore();
  SetNetwork([](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
    if (request.url.find("GetUserBalance") == request.url.npos) return std::nullopt;
    throw engine::HttpException(engine::HttpError::Connection, "no network");
  });
  Player::Click("buyButton");
  Loop::RunFor(2);
  EXPECT_EQ(Purchases(), 1u);

  Start();
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Service<IDeferredPurchasesService>().RequestUnblockShowPurchaseResult();
  ASSERT_TRUE(Reach("Thanks", 10));
  EXPECT_EQ(Lamps() - before, 5);
  EXPECT_EQ(Purchases(), 0u);
}

}  // namespace
}  // namespace game
