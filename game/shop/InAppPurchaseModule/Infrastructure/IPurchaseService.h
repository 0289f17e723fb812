#pragma once

#include <optional>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/ProductData.h"

namespace game {

// Buys products through the platform's store. Every purchase that was begun ends with exactly one of the events
// PurchaseCompleted, PurchaseProcessFailed and PurchaseDeferred; a deferred one ends again with one of the last two.
class IPurchaseService {
 public:
  using Text = const std::string&;
  using OnBundlePurchased = Event<Text, Text, bool>;
  using OnBundleDeffered = Event<Text, Text>;

  virtual ~IPurchaseService() = default;
  // The product's id and its bundle's name. What was bought is in the inventory; the flag asks the client to grant it.
  OnBundlePurchased PurchaseCompleted;
  // The bundle's name and why.
  Event<Text, Text> PurchaseProcessFailed;
  // The payment is pending.
  OnBundleDeffered PurchaseDeferred;
  // Transaction, and for a failure the reason.
  Event<Text> DeferredPurchaseCompleted;
  Event<Text, Text> DeferredPurchaseFailed;

  virtual bool IsInitialized() const = 0;
  virtual void Initialize() = 0;
  // Ends when the platform's store has been asked for the payment, or when the purchase has failed before.
  virtual Task<> BuyProduct(ProductData product, std::string placement, CancellationToken token) = 0;

  // As the platform's store sells it where the player lives; nothing for a product that it does not know.
  virtual double GetProductPrice(const std::string& productId) = 0;
  virtual std::optional<std::string> GetProductPriceString(const std::string& productId) = 0;
  virtual std::optional<std::string> GetProductCurrencySymbol(const std::string& productId) = 0;
};

// What the platform's store needs before it can start.
class IGamingServices {
 public:
  virtual ~IGamingServices() = default;
  // Never fails.
  virtual Task<> Initialize() = 0;
};

}  // namespace game
