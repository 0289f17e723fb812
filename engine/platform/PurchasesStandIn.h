#pragma once

#include "engine/core/Event.h"
#include "engine/platform/IPurchases.h"
#include "engine/platform/StandIn.h"

namespace engine {

// A store in which everybody can pay. "Purchases.Buy" is answered with "Succeed", "Defer" or the reason of a failure
// such as "UserCancelled" or "PaymentDeclined"; a deferred payment ends a while later as "Purchases.Settle" says. What
// is not confirmed is kept for the next start, also that of the program.
class PurchasesStandIn final : public StandIn, public IPurchases {
 public:
  static constexpr double kSettleSeconds = 10;

  PurchasesStandIn() : StandIn("Purchases") {}

  // Raised with the reference of each payment, for the backend, before the game hears of it.
  Event<const std::string&> Paid;

  Task<> StartGamingServices() override;
  void Start(std::vector<Offer> offers, IPurchaseListener& listener) override;
  Store GetStore() const override { return Store::GooglePlay; }
  const StoreProduct* Find(const std::string& productId) const override;
  void Buy(const std::string& productId, const std::string& paymentReference) override;
  void Confirm(const std::string& productId) override;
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

  // Also one that is offered no more, as it may still have to be delivered.
  StoreProduct& Product(const std::string& productId);
  Task<> Open(std::vector<Offer> offers);
  Task<> Sell(Purchase purchase);
  Task<> Settle(Purchase purchase);
  void Deliver(Purchase purchase);
  void Fail(const std::string& productId, const std::string& reason);
  // Keeps the purchase for the next start, or forgets it.
  void Keep(const Purchase& purchase);
  void Forget(const std::string& productId);
  void Save() const;

  IPurchaseListener* _listener = nullptr;
  std::map<std::string, StoreProduct> _products;
  std::vector<Purchase> _unfinished;
  std::string _lastError;
};

}  // namespace engine
