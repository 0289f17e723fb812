#include <google/protobuf/util/json_util.h>

#include "Folders.h"
#include "backend/GrpcWeb.h"
#include "engine/platform/StandIn.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneInAppStore.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "phrasewalk/backend/records.pb.h"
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
    SetNetwork(network);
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
  // No request for an address with this part gets through.
  static Network Without(const std::string& part) {
    return [part](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
      if (request.url.find(part) == request.url.npos) return std::nullopt;
      throw engine::HttpException(engine::HttpError::Connection, "no network");
    };
  }
  size_t Purchases() { return Service<IUserProfile>().Get<StoreGeneralData>().purchasesHistory.size(); }

  Network network;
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
  bool isThanked = false;
  const auto reach = [&](bool isThere) {
    return Loop::RunUntil([&] {
      isThanked |= Player::IsThere("Thanks") || Player::IsThere("Glow");
      return Player::IsThere("Sorry") == isThere;
    });
  };
  ASSERT_TRUE(reach(true));
  Loop::RunFor(0.5);
  Player::Shoot("store-cancelled");
  ASSERT_TRUE(reach(false));
  EXPECT_FALSE(isThanked) << "nothing was bought";
  Loop::RunFor(1);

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
  SetNetwork(Without("GetUserBalance"));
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

// The store refuses the second purchase while the first is open, and the backend hears late that it was paid.
TEST_F(Store, BringsWhatWasPaidAlsoWhereItIsBoughtAgainBefore) {
  EnterLobby();
  const int before = Lamps();
  OpenStore();
  network = Without("/payments/");
  SetNetwork(network);
  Player::Click("buyButton");
  Loop::RunFor(1);

  EnterLobby();
  OpenStore();
  ASSERT_EQ(Purchases(), 1u);
  EXPECT_EQ(Service<IUserProfile>().Get<StoreGeneralData>().purchasesHistory[0].transactionId, "");
  Player::Click("buyButton");
  ASSERT_TRUE(Reach("Sorry", 5));
  Loop::RunFor(3);
  SetNetwork(nullptr);
  Player::Click("closeButtons");
  ASSERT_TRUE(Reach("Thanks", 40));
  EXPECT_EQ(Lamps() - before, 5);
  EXPECT_EQ(Purchases(), 0u);
}

TEST_F(Store, SellsTheOtherPacksWhereOneIsBroken) {
  phrasewalk::backend::BackendContent content;
  const std::string json = engine::Files::Read(std::string(kContentFolder) + "/backend/backend.json").value();
  ASSERT_TRUE(google::protobuf::util::JsonStringToMessage(json, &content).ok());
  wire::economy::v1::ListValuePropositionsResponse catalogue;
  *catalogue.mutable_value_propositions() = content.store();
  auto& broken = *catalogue.mutable_value_propositions(0)->mutable_bundles(0);
  (*broken.mutable_metadata()->mutable_fields())["labelParam"].set_string_value("150");
  network = [&](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
    if (request.url.find("ListValuePropositions") == request.url.npos) return std::nullopt;
    return engine::HttpAnswer{200, {}, backend::AnswerBody(catalogue.SerializeAsString())};
  };
  EnterLobby();
  EXPECT_FALSE(Service<IStoreService>().GetStoreItem(broken.bundle_key()));
  EXPECT_TRUE(Service<IStoreService>().GetStoreItem(catalogue.value_propositions(0).bundles(1).bundle_key()));
}

}  // namespace
}  // namespace game
