#pragma once

#include <string>
#include <vector>

#include "engine/core/Task.h"

namespace engine {

// What the platform's store sells. In a notice it also names the purchase that the notice is about.
struct StoreProduct {
  std::string id;
  bool isConsumable = true;
  bool isAvailable = true;
  std::string priceText;  // as it is written where the player lives
  double price = 0;
  std::string currency;  // ISO 4217
  std::string transactionId;
  std::string receipt;
  std::string signature;  // of the receipt
};

// Hears of what the store does, always in a later frame than it was asked.
class IPurchaseListener {
 public:
  enum class StartFailure { PurchasingUnavailable, NoProductsAvailable, AppNotKnown };

  virtual ~IPurchaseListener() = default;
  virtual void OnStarted() = 0;
  virtual void OnStartFailed(StartFailure reason, const std::string& message) = 0;
  // The product was paid. True when that is all; else it is delivered again after each start until it is confirmed.
  virtual bool OnPurchased(const StoreProduct& product) = 0;
  // The payment is pending.
  virtual void OnDeferred(const StoreProduct& product) = 0;
  // The reason is the store's name for it, such as "UserCancelled".
  virtual void OnFailed(const StoreProduct& product, const std::string& reason) = 0;
};

// Sells for real money through the platform's store.
class IPurchases {
 public:
  enum class Store { GooglePlay, AppleAppStore };
  struct Offer {
    std::string productId;
    bool isConsumable = true;
    double referencePrice = 0;  // in US dollars; the store sets its own
  };

  virtual ~IPurchases() = default;
  // What the store needs before it can start.
  virtual Task<> StartGamingServices() = 0;
  // May be tried again after a failure. The listener must outlive the game's run.
  virtual void Start(std::vector<Offer> offers, IPurchaseListener& listener) = 0;
  virtual Store GetStore() const = 0;

  // Null before the start and where the store does not know it.
  virtual const StoreProduct* Find(const std::string& productId) const = 0;
  // The reference says to the backend what is paid.
  virtual void Buy(const std::string& productId, const std::string& paymentReference) = 0;
  // The purchase that a notice told of is over.
  virtual void Confirm(const StoreProduct& purchase) = 0;
  // What the store itself said to the last failure; empty where it said nothing.
  virtual std::string LastError() const = 0;
};

}  // namespace engine
