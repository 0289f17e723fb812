#pragma once

#include <functional>
#include <set>

#include "engine/platform/IPurchases.h"
#include "engine/platform/PaymentView.h"
#include "engine/platform/StandIn.h"

namespace engine {

class Container;

// A store in which everybody can pay. In a window it asks the player first, about one purchase at a time; behind that
// game time stands still. "Purchases.Buy" answers instead, with "Succeed", "Defer" or the reason of a failure such as
// "UserCancelled" or "PaymentDeclined"; a deferred payment ends a while later as "Purchases.Settle" says. What is not
// confirmed is kept for the next start, also that of the program. Each product has one open purchase at a time.
class PurchasesStandIn final : public StandIn, public IPurchases {
 public:
  // Tells the backend the reference of a payment, and ends when the backend has taken it.
  using Report = std::function<Task<>(std::string paymentReference)>;
  // What a product is called where the player lives.
  using Naming = std::function<std::string(const std::string& productId)>;

  static constexpr double kSettleSeconds = 10;
  static constexpr double kLongestReport = 5;  // then the payment is said to be pending

  explicit PurchasesStandIn(Container& container) : StandIn("Purchases"), _container(container) {}

  // The game hears of a payment after the backend. Without a report there is none to tell.
  void ReportPaymentsBy(Report report) { _report = std::move(report); }
  void NameProductsBy(Naming naming) { _naming = std::move(naming); }

  Task<> StartGamingServices() override;
  void Start(std::vector<Offer> offers, IPurchaseListener& listener) override;
  Store GetStore() const override { return Store::GooglePlay; }
  const StoreProduct* Find(const std::string& productId) const override;
  void Buy(const std::string& productId, const std::string& paymentReference) override;
  void Confirm(const StoreProduct& purchase) override;
  std::string LastError() const override { return _lastError; }

 private:
  struct Purchase {
    std::string productId;
    std::string paymentReference;
    std::string transactionId;
    bool isPaid = false;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("productId", productId)("paymentReference", paymentReference);
      fields("transactionId", transactionId)("isPaid", isPaid);
    }
  };

  // The product with this purchase of it; it may be offered no more.
  StoreProduct NoticeOf(const Purchase& purchase) const;
  Task<> Open(std::vector<Offer> offers);
  Task<> Sell(Purchase purchase);
  // Ends with the player's answer, as "Purchases.Buy" would give it.
  Task<std::string> Ask(std::string productId);
  Task<> Settle(Purchase purchase);
  Task<> Deliver(Purchase purchase);
  Task<> DeferWhenSlow(Purchase purchase);
  void Fail(const Purchase& purchase, const std::string& reason);
  // Keeps the purchase for the next start, or forgets it.
  void Keep(const Purchase& purchase);
  void Forget(const std::string& transactionId);
  void Save() const;

  Container& _container;
  Report _report;
  Naming _naming = [](const std::string& productId) { return productId; };
  IPurchaseListener* _listener = nullptr;
  std::map<std::string, StoreProduct> _products;
  std::vector<Purchase> _unfinished;
  std::set<std::string> _reporting;  // transactions
  std::string _lastError;
  Ref<PaymentView> _sheet;
};

}  // namespace engine
