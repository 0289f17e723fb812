/*
 * Drives the purchase service in a child container against a scripted platform store, with a
 * catalogue and an inventory in memory. Open builds that container and can be called again to play
 * a restart: the profile belongs to the project container and open purchases are read from a file
 * in the test's folder, so both carry over. The service's events are noted as short strings in the
 * order they come. A test scripts or disturbs the store, buys, lets the loop run and compares the
 * events with the history, the paid count and the calls received.
 */
#include "engine/platform/PurchasesStandIn.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneInAppStore.h"
#include "game/player/UserProfile/Infrastructure/UserData.h"
#include "game/shop/InAppPurchaseModule/Feature/InAppProductStorage.h"
#include "game/shop/InAppPurchaseModule/Feature/PurchaseService.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {
namespace {

using engine::StandIn;
using Events = std::vector<std::string>;

// The backend's store, with two packs of hints.
struct Catalogue final : IZephraneInAppStore {
  Catalogue() {
    auto& place = *response.add_value_propositions();
    place.set_place_name("store");
    for (const int hints : {5, 20}) {
      auto& bundle = *place.add_bundles();
      bundle.set_bundle_key("hints" + std::to_string(hints));
      bundle.set_bundle_name(bundle.bundle_key());
      bundle.set_store_platform_product_id("product." + bundle.bundle_key());
      // The low 32 bits carry the price in cents: 20 * 5 - 1 = 99 and 20 * 20 - 1 = 399, which the
      // last test expects as 0.99 and $3.99. With the bit above them set, the whole number would
      // give another price.
      bundle.mutable_custom_properties()->set_internal_price((int64_t{1} << 32) + 20 * hints - 1);
      bundle.mutable_metadata();
      auto& item = *bundle.add_items();
      item.set_name("booster/openLetter");
      item.set_amount(hints);
    }
  }
  Task<wire::economy::v1::ListValuePropositionsResponse> ListValuePropositionsIAP(
      wire::economy::v1::ListValuePropositionsRequest, CancellationToken) override {
    return CompletedTask(response);
  }
  Task<wire::economy::v1::IssueInvoiceResponse> IssueInvoiceIAP(wire::economy::v1::IssueInvoiceRequest,
                                                                CancellationToken) override {
    if (onInvoice) onInvoice();
    wire::economy::v1::IssueInvoiceResponse invoice;
    // The count goes on over a whole test, so a second invoice is "payment 2". Without references
    // it stands still and the reference is empty.
    invoice.set_payment_reference(hasReferences ? "payment " + std::to_string(++invoices) : "");
    return CompletedTask(invoice);
  }
  wire::economy::v1::ListValuePropositionsResponse response;
  int invoices = 0;
  bool hasReferences = true;
  std::function<void()> onInvoice;
};

class Purchases : public GameModules {
 protected:
  Purchases() {
    project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
    Open();
  }

  // The shop as it is after a start of the program; an earlier one ends as if it were killed.
  void Open() {
    if (shop) Loop::Shutdown();
    shop = project.CreateChild();
    shop->Bind<IZephraneInAppStore>().ToInstance(catalogue);
    shop->Bind<IInAppProductStorage>().To<InAppProductStorage>().AsSingle();
    shop->Bind<InAppPurchaseAnalytics>().AsSingle();
    shop->Bind<engine::IPurchases>().To<engine::PurchasesStandIn>().AsSingle();
    shop->Bind<IPurchaseService>().To<PurchaseService>().AsSingle();
    purchases = &shop->Resolve<IPurchaseService>();
    // The handlers are in place before the service starts, so that what it tells about purchases
    // of an earlier run is noted as well.
    Listen();
    shop->Resolve<IInAppProductStorage>().Initialize({}).Forget();
    purchases->Initialize();
    Loop::Step();
  }
  void Listen() {
    // Makes a handler that keeps the first argument and ignores the rest, so one lambda fits
    // events with different parameters. A completed hints5 becomes "completed product.hints5".
    const auto note = [this](const std::string& what) {
      return [this, what](const std::string& first, const auto&...) { events.push_back(what + first); };
    };
    subscriptions.clear();
    subscriptions.push_back(purchases->PurchaseCompleted.Subscribe(note("completed ")));
    subscriptions.push_back(purchases->PurchaseDeferred.Subscribe(note("deferred ")));
    subscriptions.push_back(purchases->PurchaseProcessFailed.Subscribe(
        [this](const std::string&, const std::string& reason) { events.push_back(reason); }));
    subscriptions.push_back(
        purchases->DeferredPurchaseCompleted.Subscribe([this](auto&&) { events.push_back("late"); }));
    subscriptions.push_back(
        purchases->DeferredPurchaseFailed.Subscribe([this](auto&&, auto&&) { events.push_back("late failure"); }));
  }
  // The key has to be one of the catalogue's, since the product found is dereferenced at once. The
  // task is let go, so its outcome shows in the events after the loop has run.
  void Buy(const std::string& bundleKey = "hints5", CancellationToken token = {}) {
    purchases->BuyProduct(*shop->Resolve<IInAppProductStorage>().GetProductByBundleKey(bundleKey), "lobby shop", token)
        .Forget();
  }
  Events TakeEvents() { return std::exchange(events, {}); }
  const std::vector<PurchaseDetails>& History() {
    return project.Resolve<IUserProfile>().Get<StoreGeneralData>().purchasesHistory;
  }
  int PaidPurchases() { return project.Resolve<IUserProfile>().Get<UserData>().payingData.purchaseCount; }
  std::string OpenPurchases() { return engine::Files::Read(folder + "/purchases.json").value_or("[]"); }

  MemoryInventory inventory;
  Catalogue catalogue;
  std::shared_ptr<engine::Container> shop;
  IPurchaseService* purchases = nullptr;
  Events events;
  std::vector<Subscription> subscriptions;
};

TEST_F(Purchases, EndAsThePlayerAndTheStoreWill) {
  // In the third row the store answers Defer and later settles with Succeed: the player hears
  // "deferred" and then "late", one entry stays in the history and the paid count rises by one.
  const struct {
    std::string buy, settle;
    Events events;
    size_t kept;  // until the player has been told
    int paid;
  } cases[] = {{"Succeed", "Succeed", {"completed product.hints5"}, 0, 1},
               {"UserCancelled", "Succeed", {"UserCancelled"}, 0, 0},
               {"Defer", "Succeed", {"deferred product.hints5", "late"}, 1, 1},
               {"Defer", "PaymentDeclined", {"deferred product.hints5", "late failure"}, 1, 0}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.buy + " " + c.settle);
    StandIn::Script("Purchases.Buy", {engine::Json::Write(c.buy)});
    StandIn::Script("Purchases.Settle", {engine::Json::Write(c.settle)});
    const int paidBefore = PaidPurchases(), confirmedBefore = engine::CountCalls("Purchases.Confirm");
    // The loop has not run yet when the history is checked, so the entry must be written before
    // Buy returns.
    Buy();
    EXPECT_EQ(History().size(), 1u) << "before the store is asked for money";
    // One second more than the store needs to settle, so a deferred purchase is decided within its
    // own row.
    Loop::RunFor(engine::PurchasesStandIn::kSettleSeconds + 1);
    EXPECT_EQ(TakeEvents(), c.events);
    EXPECT_EQ(PaidPurchases() - paidBefore, c.paid);
    EXPECT_EQ(History().size(), c.kept);
    EXPECT_EQ(OpenPurchases(), "[]");
    EXPECT_EQ(engine::CountCalls("Purchases.Confirm") - confirmedBefore, 1) << "or the store would tell of it for ever";
    project.Resolve<IUserProfile>().Set(StoreGeneralData());
  }
}

TEST_F(Purchases, WaitForTheBalanceAndAreOpenUntilItComes) {
  inventory.isOnline = false;
  Buy();
  Loop::RunFor(1);
  EXPECT_EQ(TakeEvents(), Events());
  // Together with the second that has passed, this goes beyond the longest wait. The purchase is
  // then told as deferred but stays open in the file.
  Loop::RunFor(PurchaseService::kLongestWaitForBalance);
  EXPECT_EQ(TakeEvents(), Events{"deferred product.hints5"});
  EXPECT_NE(OpenPurchases(), "[]");

  // The game is killed. The store delivers again, and the balance comes.
  inventory.isOnline = true;
  Open();
  Loop::RunFor(0.5);
  EXPECT_EQ(TakeEvents(), Events{"late"});
  EXPECT_EQ(OpenPurchases(), "[]");
  EXPECT_TRUE(project.Resolve<IPurchaseHistoryService>().GetAllProcessedDeferredPurchases().at(0).processResult);
}

// The money would be gone, or asked of somebody who does not expect it.
TEST_F(Purchases, AskForNoMoneyWithoutAnInvoiceOrABuyer) {
  CancellationTokenSource screen;
  catalogue.hasReferences = false;
  Buy();
  catalogue.hasReferences = true;
  // The buyer leaves after the purchase has begun but before the invoice is there, so a look at
  // the token at the beginning alone would not be enough.
  catalogue.onInvoice = [&] { screen.request_stop(); };
  Buy("hints20", screen.get_token());
  Loop::RunFor(0.5);
  EXPECT_EQ(TakeEvents().size(), 2u);
  EXPECT_EQ(engine::CountCalls("Purchases.Buy"), 0);
  EXPECT_TRUE(History().empty());
}

TEST_F(Purchases, CountOnceHoweverOftenTheStoreDeliversThem) {
  StandIn::Script("Purchases.Buy", {R"("Defer")"});
  Buy();
  Loop::RunFor(0.5);
  TakeEvents();
  engine::StoreProduct paid;
  paid.id = "product.hints5";
  paid.transactionId = History().at(0).transactionId;
  // Calls the service as the platform store would. It answers false while the purchase is still
  // being completed and true once that is done.
  auto& store = dynamic_cast<engine::IPurchaseListener&>(*purchases);
  EXPECT_FALSE(store.OnPurchased(paid));
  EXPECT_FALSE(store.OnPurchased(paid)) << "it is being completed";
  Loop::RunFor(0.5);
  EXPECT_EQ(TakeEvents(), Events{"late"});

  EXPECT_TRUE(store.OnPurchased(paid)) << "the confirmation got lost";
  // A failure that arrives after the completion changes neither the events, the paid count nor the
  // result in the history.
  store.OnFailed(paid, "PaymentDeclined");
  Loop::RunFor(0.5);
  EXPECT_EQ(TakeEvents(), Events());
  EXPECT_EQ(PaidPurchases(), 1);
  EXPECT_TRUE(History().at(0).processResult);
}

TEST_F(Purchases, AreLateWhereNobodyWaitsForThemAnyMore) {
  CancellationTokenSource screen;
  Buy("hints5", screen.get_token());
  // The loop has not run since Buy, so nobody waits any more when the purchase ends. It is still
  // completed, but told as late.
  screen.request_stop();
  Loop::RunFor(1);
  EXPECT_EQ(TakeEvents(), Events{"late"});
}

TEST_F(Purchases, OfOneProductFollowOneAnother) {
  StandIn::Script("Purchases.Buy", {R"("Defer")"});
  Buy();
  Loop::RunFor(0.5);
  // The product hints5 is refused while its first purchase is open, but hints20 is another product
  // and gets its own deferral.
  Buy();
  Buy("hints20");
  Loop::RunFor(0.5);
  EXPECT_EQ(TakeEvents(), (Events{"deferred product.hints5", "ExistingPurchasePending", "deferred product.hints20"}));
  EXPECT_TRUE(project.Resolve<IPurchaseHistoryService>().TryGetOpenDeferredPurchaseByProductId("product.hints5"));
  Loop::RunFor(engine::PurchasesStandIn::kSettleSeconds);
  EXPECT_EQ(TakeEvents(), (Events{"late", "late"}));
}

TEST_F(Purchases, ThatAKilledGameLeftBehindAnswerForNoOther) {
  PurchaseDetails stale;
  stale.bundleName = "hints5";
  stale.productId = "product.hints5";
  stale.paymentReference = "stale";
  // The stale entry shares bundle and product with the new purchase and differs in the payment
  // reference. The second round makes the second invoice, so "payment 2" must be the one entry
  // left; after the first round nothing may be left.
  for (const auto& [outcome, kept] : {std::pair("Succeed", 0), std::pair("Defer", 1)}) {
    project.Resolve<IPurchaseHistoryService>().AddPurchaseToHistory(stale);
    StandIn::Script("Purchases.Buy", {engine::Json::Write(std::string(outcome))});
    Buy();
    Loop::RunFor(0.5);
    EXPECT_EQ(TakeEvents().size(), 1u);
    EXPECT_EQ(std::ranges::count(History(), "payment 2", &PurchaseDetails::paymentReference), kept) << outcome;
    EXPECT_EQ(std::ssize(History()), kept) << outcome;
  }
}

TEST_F(Purchases, BeginAsSoonAsThePlatformIsReady) {
  // The first start answers 0 and buying fails; the start after the retry delay answers null and
  // buying works. The constructor has already opened a shop before this script, hence the second
  // Open.
  StandIn::Script("Purchases.Start", {"0", "null"});
  Open();
  Buy();
  EXPECT_EQ(TakeEvents(), Events{"Buy product FAILED ! IAP not initialized"});
  Loop::RunFor(PurchaseService::kRetryInitializationDelay + 1);
  Buy();
  Loop::RunFor(0.5);
  EXPECT_EQ(TakeEvents(), Events{"completed product.hints5"});
}

TEST_F(Purchases, AreReportedWithTheirPriceAndTheHintsAfterwards) {
  // A purchase does not add to this inventory, so the eight stand for the balance after it.
  inventory.Add("booster/openLetter", 8);  // five of them were bought
  Buy();
  Loop::RunFor(0.5);
  const auto& calls = StandIn::Calls();
  const auto revenue =
      std::ranges::find_if(calls, [](const auto& call) { return call.find("SendRevenue") != call.npos; });
  ASSERT_NE(revenue, calls.end());
  for (const char* const part : {R"("price":0.99)", R"("hints after":8)", R"("currency booster/openLetter":5)"})
    EXPECT_NE(revenue->find(part), std::string::npos) << *revenue;
  EXPECT_EQ(purchases->GetProductPriceString("product.hints20"), "$3.99");
  EXPECT_EQ(purchases->GetProductPriceString("unknown"), std::nullopt);
}

}  // namespace
}  // namespace game
