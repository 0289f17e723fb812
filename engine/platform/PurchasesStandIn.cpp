/*
 * Plays a store in which no real money moves. Start notes the listener, and Open fills the
 * products a frame later and takes up what an earlier run left unfinished. Buy leads to Sell,
 * where a script or the player decides between Deliver, a wait in Settle, and Fail. _unfinished
 * holds the purchases that are not done yet, and Keep and Forget write its changes to a file. A
 * purchase leaves that list when it fails, when OnPurchased returns true, or when it is confirmed.
 */
#include "engine/platform/PurchasesStandIn.h"

#include <fmt/format.h>

#include "engine/data/Files.h"
#include "engine/data/Guid.h"
#include "engine/data/Log.h"
#include "engine/draw/Window.h"
#include "engine/platform/StoppedTime.h"
#include "engine/templates/Template.h"

namespace engine {
namespace {

std::string UnfinishedFile() { return Files::DataFolder() + "/purchases.json"; }

}  // namespace

Task<> PurchasesStandIn::StartGamingServices() {
  const bool started = co_await Answer("StartGamingServices", true);
  if (!started) Log::Warning("The gaming services were told not to start");
}

void PurchasesStandIn::Start(std::vector<Offer> offers, IPurchaseListener& listener) {
  std::vector<std::string> ids;
  for (const Offer& offer : offers) ids.push_back(offer.productId);
  Record("Start", "products", ids);
  _listener = &listener;
  Open(std::move(offers)).Forget();
}

Task<> PurchasesStandIn::Open(std::vector<Offer> offers) {
  co_await NextFrame();
  using Failure = IPurchaseListener::StartFailure;
  // After a failed first start _products stays empty, so Buy finds nothing to sell and only
  // records the call.
  if (const auto failure = Scripted<std::optional<Failure>>("Start", std::nullopt)) {
    _listener->OnStartFailed(*failure, "The store was told not to start");
    co_return;
  }
  for (const Offer& offer : offers) {
    StoreProduct& product = _products[offer.productId];
    product.id = offer.productId;
    product.isConsumable = offer.isConsumable;
    product.price = offer.referencePrice;
    product.priceText = fmt::format("${:.2f}", offer.referencePrice);
    product.currency = "USD";
  }
  _listener->OnStarted();
  // A Buy made inside OnStarted waits a frame before it can touch _unfinished, so this read does
  // not overwrite it.
  Files::TryRead(UnfinishedFile(),
                 [this](const std::string& text) { _unfinished = Json::Read<std::vector<Purchase>>(text); });
  // Goes through a copy, since Deliver and Settle change _unfinished by way of Keep and Forget.
  for (const Purchase& purchase : std::vector(_unfinished))
    (purchase.isPaid ? Deliver(purchase) : Settle(purchase)).Forget();
}

const StoreProduct* PurchasesStandIn::Find(const std::string& productId) const {
  const auto found = _products.find(productId);
  return found == _products.end() ? nullptr : &found->second;
}

StoreProduct PurchasesStandIn::NoticeOf(const Purchase& purchase) const {
  const StoreProduct* const offered = Find(purchase.productId);
  StoreProduct product = offered ? *offered : StoreProduct();
  product.id = purchase.productId;
  product.transactionId = purchase.transactionId;
  // An unpaid purchase gets neither receipt nor signature; one that is deferred for a slow report
  // is paid already and has both.
  if (purchase.isPaid) {
    product.receipt = Json::Write(std::map<std::string, std::string>{{"transaction", purchase.transactionId}});
    product.signature = "stand-in";
  }
  return product;
}

void PurchasesStandIn::Buy(const std::string& productId, const std::string& paymentReference) {
  Record("Buy", "product", productId);
  // An unknown product ends here, without a call to the listener.
  if (Find(productId)) Sell({productId, paymentReference, Guid::New(), false}).Forget();
}

Task<> PurchasesStandIn::Sell(Purchase purchase) {
  co_await NextFrame();
  const auto isSame = [&](const Purchase& other) { return other.productId == purchase.productId; };
  if (_sheet || std::any_of(_unfinished.begin(), _unfinished.end(), isSame)) {
    // This transaction was never kept, so Fail removes nothing and the earlier purchase stays
    // open.
    Fail(purchase, "ExistingPurchasePending");
    co_return;
  }
  std::string outcome = Scripted<std::string>("Buy", "");
  if (outcome.empty()) outcome = co_await Ask(purchase.productId);
  if (outcome == "Succeed") {
    co_await Deliver(purchase);
  } else if (outcome == "Defer") {
    // Kept unpaid before the wait, so that after a restart Open settles it again.
    Keep(purchase);
    _listener->OnDeferred(NoticeOf(purchase));
    co_await Settle(purchase);
  } else {
    Fail(purchase, outcome);
  }
}

Task<std::string> PurchasesStandIn::Ask(std::string productId) {
  if (!Window::IsOpen()) co_return "Succeed";
  const StoppedTime stoppedTime;
  const Ref<SceneObject> canvas = Instantiate(_container, Assets::Load<SceneObject>("Engine/Payment"));
  _sheet = canvas->GetAllBelow<PaymentView>().at(0);
  // Find cannot give null here: Buy has checked the product, and products are never removed.
  const bool isPaid = co_await _sheet->Ask(_naming(productId), Find(productId)->priceText);
  co_return isPaid ? "Succeed" : "UserCancelled";
}

Task<> PurchasesStandIn::Settle(Purchase purchase) {
  co_await Delay(kSettleSeconds, {}, TimeKind::Real);
  const std::string outcome = Scripted<std::string>("Settle", "Succeed");
  if (outcome == "Succeed")
    co_await Deliver(purchase);
  else
    Fail(purchase, outcome);
}

Task<> PurchasesStandIn::Deliver(Purchase purchase) {
  purchase.isPaid = true;
  Keep(purchase);  // first: what the backend has credited must reach the game, whatever happens
  // After a restart during the report the purchase is delivered again, so _report can get the same
  // paymentReference twice.
  if (_report) {
    _reporting.insert(purchase.transactionId);
    // With a report of 7 seconds the listener hears OnDeferred after 5 and OnPurchased after 7.
    DeferWhenSlow(purchase).Forget();
    co_await _report(purchase.paymentReference);
    _reporting.erase(purchase.transactionId);
  }
  // If the listener returns false, the purchase stays in _unfinished until Confirm, and blocks
  // another Buy of the same product.
  if (_listener->OnPurchased(NoticeOf(purchase))) Forget(purchase.transactionId);
}

Task<> PurchasesStandIn::DeferWhenSlow(Purchase purchase) {
  co_await Delay(kLongestReport, {}, TimeKind::Real);
  if (_reporting.contains(purchase.transactionId)) _listener->OnDeferred(NoticeOf(purchase));
}

void PurchasesStandIn::Fail(const Purchase& purchase, const std::string& reason) {
  _lastError = reason;
  Forget(purchase.transactionId);
  _listener->OnFailed(NoticeOf(purchase), reason);
}

void PurchasesStandIn::Confirm(const StoreProduct& purchase) {
  Record("Confirm", "product", purchase.id);
  Forget(purchase.transactionId);
}

void PurchasesStandIn::Keep(const Purchase& purchase) {
  // Replaces an earlier entry of the transaction, as when a deferred purchase becomes paid.
  std::erase_if(_unfinished, [&](const Purchase& other) { return other.transactionId == purchase.transactionId; });
  _unfinished.push_back(purchase);
  Save();
}

void PurchasesStandIn::Forget(const std::string& transactionId) {
  if (std::erase_if(_unfinished, [&](const Purchase& other) { return other.transactionId == transactionId; })) Save();
}

void PurchasesStandIn::Save() const { Files::TryWrite(UnfinishedFile(), Json::Write(_unfinished)); }

}  // namespace engine
