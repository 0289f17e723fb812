#include "engine/platform/PurchasesStandIn.h"

#include <fmt/format.h>

#include "engine/data/Files.h"
#include "engine/data/Guid.h"
#include "engine/data/Log.h"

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
  if (const auto failure = Scripted<std::optional<Failure>>("Start", std::nullopt)) {
    _listener->OnStartFailed(*failure, "The store was told not to start");
    co_return;
  }
  for (const Offer& offer : offers) {
    StoreProduct& product = Product(offer.productId);
    product.isConsumable = offer.isConsumable;
    product.price = offer.referencePrice;
    product.priceText = fmt::format("${:.2f}", offer.referencePrice);
    product.currency = "USD";
  }
  _listener->OnStarted();
  try {
    if (const auto text = Files::Read(UnfinishedFile())) _unfinished = Json::Read<std::vector<Purchase>>(*text);
  } catch (const std::exception& exception) {
    Log::Error("{}: {}", UnfinishedFile(), exception.what());
  }
  for (const Purchase& purchase : std::vector(_unfinished))
    purchase.isPaid ? Deliver(purchase) : Settle(purchase).Forget();
}

const StoreProduct* PurchasesStandIn::Find(const std::string& productId) const {
  const auto found = _products.find(productId);
  return found == _products.end() ? nullptr : &found->second;
}

StoreProduct& PurchasesStandIn::Product(const std::string& productId) {
  StoreProduct& product = _products[productId];
  product.id = productId;
  return product;
}

void PurchasesStandIn::Buy(const std::string& productId, const std::string& paymentReference) {
  Record("Buy", "product", productId);
  if (Find(productId)) Sell({productId, paymentReference, Guid::New(), false}).Forget();
}

Task<> PurchasesStandIn::Sell(Purchase purchase) {
  co_await NextFrame();
  const std::string outcome = Scripted<std::string>("Buy", "Succeed");
  if (outcome == "Succeed") {
    Deliver(purchase);
  } else if (outcome == "Defer") {
    Keep(purchase);
    StoreProduct& product = Product(purchase.productId);
    product.transactionId = purchase.transactionId;
    _listener->OnDeferred(product);
    Settle(purchase).Forget();
  } else {
    Fail(purchase.productId, outcome);
  }
}

Task<> PurchasesStandIn::Settle(Purchase purchase) {
  co_await Delay(kSettleSeconds, {}, TimeKind::Real);
  const std::string outcome = Scripted<std::string>("Settle", "Succeed");
  outcome == "Succeed" ? Deliver(purchase) : Fail(purchase.productId, outcome);
}

void PurchasesStandIn::Deliver(Purchase purchase) {
  if (!purchase.isPaid) Paid.Raise(purchase.paymentReference);
  purchase.isPaid = true;
  Keep(purchase);
  StoreProduct& product = Product(purchase.productId);
  product.transactionId = purchase.transactionId;
  product.receipt = Json::Write(std::map<std::string, std::string>{{"transaction", purchase.transactionId}});
  product.signature = "stand-in";
  if (_listener->OnPurchased(product)) Forget(purchase.productId);
}

void PurchasesStandIn::Fail(const std::string& productId, const std::string& reason) {
  _lastError = reason;
  Forget(productId);
  _listener->OnFailed(Product(productId), reason);
}

void PurchasesStandIn::Confirm(const std::string& productId) {
  Record("Confirm", "product", productId);
  Forget(productId);
}

void PurchasesStandIn::Keep(const Purchase& purchase) {
  std::erase_if(_unfinished, [&](const Purchase& other) { return other.productId == purchase.productId; });
  _unfinished.push_back(purchase);
  Save();
}

void PurchasesStandIn::Forget(const std::string& productId) {
  if (std::erase_if(_unfinished, [&](const Purchase& other) { return other.productId == productId; })) Save();
}

void PurchasesStandIn::Save() const {
  try {
    Files::Write(UnfinishedFile(), Json::Write(_unfinished));
  } catch (const std::exception& exception) {
    Log::Error("Purchases cannot be kept: {}", exception.what());
  }
}

}  // namespace engine
