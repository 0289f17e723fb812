/*
 * Keeps the history of purchases and what the store remembers of the player. Purchases are stored
 * whole, with flags for how far their processing came.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

namespace game {

struct PurchaseDetails {
  std::string transactionId;
  std::string bundleName;
  std::string bundleUid;
  std::string productId;
  std::string paymentReference;
  std::string placement;
  bool deferred = false;
  bool processed = false;
  // Starts as false, so it says something only once processed is true.
  bool processResult = false;

  // Compares the flags as well: a copy taken before processed was set no longer equals the entry.
  // To find a purchase again, compare its ids.
  bool operator==(const PurchaseDetails&) const = default;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("transactionId", transactionId)("bundleName", bundleName)("bundleUid", bundleUid)("productId", productId);
    fields("paymentReference", paymentReference)("placement", placement)("deferred", deferred);
    fields("processed", processed)("processResult", processResult);
  }
};

struct StoreGeneralData {
  std::vector<PurchaseDetails> purchasesHistory;
  bool isShowedAtLeastOnce = false;
  // Without a value until one is set, which differs from a segment with an empty name.
  std::optional<std::string> segment;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("purchasesHistory", purchasesHistory)("isShowedAtLeastOnce", isShowedAtLeastOnce)("segment", segment);
  }
};

}  // namespace game
