/*
 * Runs the whole game with its backend and plays the store from the lobby on: buying, cancelling,
 * late payments, broken networks and restarts. A test may put a function between game and backend
 * that lets a request pass, answers it itself or fails it. Purchases stay in the profile's history
 * until the player has been told of them, so most tests compare the lamps and that history before
 * and after. Popups such as "Thanks" and "Sorry" show which end a purchase took.
 */
#include <google/protobuf/util/json_util.h>

#include "Folders.h"
#include "backend/GrpcWeb.h"
#include "engine/draw/Window.h"
#include "engine/platform/StandIn.h"
#include "engine/scene/Canvas.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneInAppStore.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"
#include "phrasewalk/backend/records.pb.h"
#include "tests/App/WholeGame.h"
#include "tests/Configure.h"

namespace game {
namespace {

using engine::Player;
using engine::StandIn;

class Store : public WholeGame {
 protected:
  // The lobby of a player who has won so many levels.
  void EnterLobby(int completedLevels = 2) {
    Start();
    // Set anew at each start and before the lobby is reached, so that requests made on the way
    // there already go through it.
    SetNetwork(network);
    ASSERT_TRUE(ReachState(GameState::Lobby));
    // After a restart the saved progress may already open the store, and writing a new journey
    // would replace it.
    if (Service<IStoreService>().Available().Value()) return;
    ILevelProgressManager& journey = Service<ILevelProgressManager>();
    JourneyProgress progress;
    for (int i = 0; i < completedLevels; ++i) progress.CompleteBasicLevel();
    JourneyData data;
    data.journeyProgressByLanguages = {{"en", progress}};
    // The profile comes first, because whoever hears the event reads the progress from there.
    Service<IUserProfile>().Set(std::move(data));
    journey.LevelCompleted.Raise("en", completedLevels);
    ASSERT_TRUE(Loop::RunUntil([&] { return Service<IStoreService>().Available().Value(); }, 10));
  }
  void OpenStore() {
    Service<IStoreService>().OpenStore(PurchasePlacement::LobbyStore);
    Loop::RunFor(0.8);
  }
  // No request for an address with this part gets through.
  static Network Without(const std::string& part) {
    // An empty result hands the request on to the backend; the exception looks to the game like a
    // lost connection.
    return [part](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
      if (request.url.find(part) == request.url.npos) return std::nullopt;
      throw engine::HttpException(engine::HttpError::Connection, "no network");
    };
  }
  // The catalogue as this test has changed it.
  Network SellInstead() {
    // Reads the catalogue when a request comes and not when this function is made, so changes made
    // in between still count.
    return [this](const engine::HttpRequest& request) -> std::optional<engine::HttpAnswer> {
      if (request.url.find("ListValuePropositions") == request.url.npos) return std::nullopt;
      return engine::HttpAnswer{200, {}, backend::AnswerBody(catalogue.SerializeAsString())};
    };
  }
  // Takes what the backend sells from its own content, so each test has a copy to change without
  // touching the backend's.
  static wire::economy::v1::ListValuePropositionsResponse ReadCatalogue() {
    phrasewalk::backend::BackendContent content;
    const std::string json = engine::Files::Read(std::string(kContentFolder) + "/backend/backend.json").value();
    EXPECT_TRUE(google::protobuf::util::JsonStringToMessage(json, &content).ok());
    wire::economy::v1::ListValuePropositionsResponse catalogue;
    *catalogue.mutable_value_propositions() = content.store();
    return catalogue;
  }
  // The packs that the store shows, in their order.
  Lines Packs() {
    Lines keys;
    for (const StoreItemPtr& item : Service<IStoreService>().GetStoreItems(StoreItemType::Booster))
      keys.push_back(item->BundleKey);
    return keys;
  }
  size_t Purchases() { return Service<IUserProfile>().Get<StoreGeneralData>().purchasesHistory.size(); }

  Network network;
  wire::economy::v1::ListValuePropositionsResponse catalogue = ReadCatalogue();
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
  float alpha = 1;
  // Remembers the opacity for as long as the popup is there. Once it has gone, alpha holds the
  // last value seen, which is low only if the popup faded out and did not just vanish.
  const auto isGone = [&alpha] {
    if (!Player::IsThere("Thanks")) return true;
    alpha = Player::Find("StorePurchaseStatusPopupView").Get<engine::CanvasGroup>()->Alpha();
    return false;
  };
  EXPECT_TRUE(Loop::RunUntil(isGone, 3));
  EXPECT_LT(alpha, 0.3f) << "it fades before it goes";
  Loop::RunFor(2);
  EXPECT_FALSE(Player::IsThere("Thanks"));

  StandIn::Script("Purchases.Buy", {R"("UserCancelled")", R"("Defer")"});
  Player::Click("buyButton");
  bool isThanked = false;
  // Waits until "Sorry" has come or gone and notes on the way whether any thanks appeared, even
  // for a moment. A single look at the end could miss them.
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
  // The payment is settled in this time, but the open store holds the thanks back until it is
  // closed.
  Loop::RunFor(15);
  EXPECT_FALSE(Player::IsThere("Thanks")) << "nothing may come over the store";
  Player::Click("closeButtons");
  ASSERT_TRUE(Reach("Thanks", 7));
  // Two of the three purchases were paid, 5 lamps each; the cancelled one brings none.
  EXPECT_EQ(Lamps() - before, 10);
  EXPECT_EQ(Purchases(), 0u);
}

TEST_F(Store, SellsAtTheFirstTapAfterALongBreak) {
  EnterLobby();
  const int before = Lamps();
  OpenStore();
  // The backend forgets the player's session, so the purchase has to sign in again by itself and
  // still succeed from one tap.
  TheGame().Backend()->EndSessions();
  Player::Click("buyButton");
  ASSERT_TRUE(Reach("Thanks", 5));
  EXPECT_EQ(Lamps() - before, 5);
}

// As on a desktop, where the sheet of the platform's store stands above the game.
TEST_F(Store, TakesNoMoneyInAWindowUntilThePlayerPays) {
  // The dummy driver lets a window exist without a display and must be chosen before the window is
  // opened.
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  Player::Open();
  const engine::Window window("Test");
  EnterLobby();
  const int before = Lamps();
  // With a window open, the store waits for a button in its payment sheet. A failed ASSERT in here
  // leaves the lambda only, not the test.
  const auto answer = [](const char* button, double secondsLater) {
    Player::Click("buyButton");
    ASSERT_TRUE(Reach("PaymentView", 5));
    Loop::RunFor(secondsLater);
    Player::Click(button);
  };
  OpenStore();
  answer("payButton", 1);
  ASSERT_TRUE(Reach("Thanks", 5));
  EXPECT_EQ(Lamps() - before, 5);
  Loop::RunFor(5);
  answer("cancelButton", 200);
  ASSERT_TRUE(Reach("Sorry", 5)) << "however long the player thinks, it isn't pending";
  Loop::RunFor(5);
  // A tap on the sheet itself neither pays nor cancels, so the purchase is still undecided when
  // the game starts again below.
  answer("Sheet", 1);
  Player::Shoot("store-payment");

  EnterLobby();  // the window was closed meanwhile
  OpenStore();
  EXPECT_FALSE(Player::IsThere("PaymentView"));
  answer("cancelButton", 1);
  ASSERT_TRUE(Reach("Sorry", 5));
  Loop::RunFor(5);
  answer("payButton", 1);
  ASSERT_TRUE(Reach("Thanks", 5));
  // Only the two purchases ended with payButton count: 5 + 5 = 10.
  EXPECT_EQ(Lamps() - before, 10);
}

TEST_F(Store, ThanksThatStillOpenGoWithTheirScene) {
  EnterLobby();
  // Leaves the lobby at three moments shortly after the tap, while the thanks are still opening,
  // to catch work that goes on after its scene is gone.
  for (const double seconds : {0.15, 0.2, 0.25}) {
    OpenStore();
    Player::Click("buyButton");
    Loop::RunFor(seconds);
    Service<ISceneTransitionService>().Navigate(NavigationRoutes::LobbyScene).Forget();
    Loop::RunFor(5);
    EXPECT_EQ(Errors(), Lines()) << seconds;
  }
}

TEST_F(Store, BringsWhatWasPaidBeforeTheGameWasKilled) {
  EnterLobby();
  const int before = Lamps();
  OpenStore();
  // The store takes the money, but the balance cannot be fetched, so the purchase stays in the
  // history for the next start.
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
  // Kept in the member as well, because EnterLobby sets the network again and the restart below
  // must still be cut off from the payments.
  network = Without("/payments/");
  SetNetwork(network);
  Player::Click("buyButton");
  Loop::RunFor(1);

  EnterLobby();
  OpenStore();
  ASSERT_EQ(Purchases(), 1u);
  // The entry left behind has no transaction id yet, so it cannot be found by that when the store
  // delivers it.
  EXPECT_EQ(Service<IUserProfile>().Get<StoreGeneralData>().purchasesHistory[0].transactionId, "");
  Player::Click("buyButton");
  // The refusal belongs to the second purchase and must leave the first one open, which is paid
  // out once the network is back.
  ASSERT_TRUE(Reach("Sorry", 5));
  Loop::RunFor(3);
  SetNetwork(nullptr);
  Player::Click("closeButtons");
  ASSERT_TRUE(Reach("Thanks", 40));
  EXPECT_EQ(Lamps() - before, 5);
  EXPECT_EQ(Purchases(), 0u);
}

TEST_F(Store, SellsTheOtherPacksWhereOneIsBroken) {
  auto& broken = *catalogue.mutable_value_propositions(0)->mutable_bundles(0);
  (*broken.mutable_metadata()->mutable_fields())["labelParam"].set_string_value("150");
  // Has to be set before the lobby is entered, since the catalogue is fetched on the way there.
  network = SellInstead();
  EnterLobby();
  EXPECT_FALSE(Service<IStoreService>().GetStoreItem(broken.bundle_key()));
  EXPECT_TRUE(Service<IStoreService>().GetStoreItem(catalogue.value_propositions(0).bundles(1).bundle_key()));
}

// Whoever buys a pack is offered those of the segment that it leads to.
TEST_F(Store, OffersToEachBuyerTheirPacks) {
  auto& sold = *catalogue.mutable_value_propositions(0)->mutable_bundles(0);
  // The rest of the test relies on the first bundle being hints5, so it stops here if the content
  // has changed.
  ASSERT_EQ(sold.bundle_key(), "hints5");
  (*sold.mutable_metadata()->mutable_fields())["segmentAfterPurchase"].set_string_value("buyers");
  sold.set_priority(1);
  network = SellInstead();
  EnterLobby();
  Configure(TheGame().Project(), "StoreConfigsCollection",
            R"([{"id": "all", "inAppItems": ["hints5", "hints20"]}, {"id": "buyers", "inAppItems": ["hints150"]}])");
  // The store was set up before this configuration was written and reads it only when initialized
  // again.
  Service<IStoreService>().Initialize({}).Forget();
  Loop::RunFor(0.1);
  // The configuration names hints5 first, yet hints20 is expected ahead of it, so the order is not
  // taken from there.
  EXPECT_EQ(Packs(), (Lines{"hints20", "hints5"}));
  OpenStore();
  Service<IStoreService>().BuyProduct("hints5", PurchasePlacement::LobbyStore, {}).Forget();
  // Asked for while the first purchase is still running, so it must not reach the platform's
  // store.
  Service<IStoreService>().BuyProduct("hints20", PurchasePlacement::LobbyStore, {}).Forget();
  ASSERT_TRUE(Reach("Thanks", 5));
  EXPECT_EQ(Told("Purchases.Buy"), 1) << "one purchase at a time";
  EXPECT_EQ(Packs(), Lines{"hints150"});
  EXPECT_EQ(Service<IUserProfile>().Get<StoreGeneralData>().segment, "buyers");
  Loop::RunFor(5);
  const int before = Lamps();
  Player::Click("buyButton");
  ASSERT_TRUE(Reach("Thanks", 5));
  EXPECT_EQ(Lamps() - before, 150) << "the open store shows them, too";
}

TEST_F(Store, SaysThatALatePaymentFailedOnceNothingHidesIt) {
  EnterLobby();
  const int before = Lamps();
  IDeferredPurchasesService& results = Service<IDeferredPurchasesService>();
  // Requests to hold results back are counted: after two of them one release is not enough, and
  // the popup comes with the second.
  results.RequestBlockShowPurchaseResult();
  results.RequestBlockShowPurchaseResult();
  Service<IUserProfile>().Change<StoreGeneralData>([](auto& data) {
    // The last value is the result of the payment. False leads to "Sorry" here, and true in the
    // next test leads to "Thanks".
    data.purchasesHistory = {{"transaction", "hints5", "", "phrasewalk.hints5", "payment", "", true, true, false}};
  });
  results.RequestUnblockShowPurchaseResult();
  Loop::RunFor(5);
  EXPECT_EQ(Purchases(), 1u) << "something else still hides it";
  results.RequestUnblockShowPurchaseResult();
  ASSERT_TRUE(Reach("Sorry", 10));
  EXPECT_FALSE(Player::IsThere("Thanks"));
  EXPECT_EQ(Lamps(), before);
  EXPECT_EQ(Purchases(), 0u);
}

TEST_F(Store, ThanksForALatePaymentInASceneThatStays) {
  EnterLobby();
  Service<IGlobalStateManager>().SetGameState(GameState::Loading);
  Service<IUserProfile>().Change<StoreGeneralData>([](auto& data) {
    data.purchasesHistory = {{"transaction", "hints5", "", "phrasewalk.hints5", "payment", "", true, true, true}};
  });
  Loop::RunFor(6);
  EXPECT_EQ(Purchases(), 1u) << "its popup would go with the old scene";
  // Gameplay is a state that lasts, so the result held back during Loading may be shown now and
  // then leaves the history.
  Service<IGlobalStateManager>().SetGameState(GameState::Gameplay);
  EXPECT_TRUE(Reach("Thanks", 6));
  EXPECT_EQ(Purchases(), 0u);
}

TEST_F(Store, OpensAtItsLevelAsSoonAsItsCatalogueComes) {
  Start();
  // Starts without EnterLobby, which would complete the levels itself and wait for a store that
  // cannot open yet.
  SetNetwork(Without("ListValuePropositions"));
  ASSERT_TRUE(ReachState(GameState::Lobby));
  Loop::RunFor(12);  // the request is given up
  SetNetwork(nullptr);
  // Leaves time for the game to ask for the catalogue again by itself, now that the network lets
  // it through.
  Loop::RunFor(20);
  WinLevels(1);
  Loop::RunFor(1);
  // The catalogue is there by now but the level is not: one win is too few, and the second one
  // opens the store.
  EXPECT_FALSE(Service<IStoreService>().Available().Value());
  WinLevels(1);
  EXPECT_TRUE(Loop::RunUntil([&] { return Service<IStoreService>().Available().Value(); }, 1));
}

}  // namespace
}  // namespace game
