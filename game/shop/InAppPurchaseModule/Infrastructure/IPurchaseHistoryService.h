#pragma once

#include <optional>

#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"

namespace game {

// The purchases that are under way, and the late ones of which the player has not heard yet. They survive restarts.
class IPurchaseHistoryService {
 public:
  using Purchase = std::optional<PurchaseDetails>;

  virtual ~IPurchaseHistoryService() = default;
  // One without a bundle's name is not kept.
  virtual void AddPurchaseToHistory(const PurchaseDetails& details) = 0;
  virtual void RemovePurchaseFromHistory(const std::string& paymentReference) = 0;
  virtual void MarkDeferredPurchaseAsProcessed(const std::string& transactionId, bool processResult) = 0;
  // The newest of which the platform's store has said nothing yet.
  virtual Purchase TryGetPendingPurchaseByProductId(const std::string& productId) const = 0;
  virtual void UpdatePurchaseTransactionId(const std::string& paymentReference, const std::string& transactionId) = 0;
  virtual void UpdateDeferredPurchaseTransactionId(const std::string& paymentReference,
                                                   const std::string& transactionId) = 0;
  virtual Purchase TryGetPurchaseByTransactionId(const std::string& transactionId) const = 0;
  virtual void MarkPurchaseAsDeferred(const std::string& transactionId) = 0;
  virtual std::vector<PurchaseDetails> GetAllProcessedDeferredPurchases() const = 0;
  // One whose payment is still under way: it must not be bought again.
  virtual Purchase TryGetOpenDeferredPurchaseByProductId(const std::string& productId) const = 0;
};

}  // namespace game
