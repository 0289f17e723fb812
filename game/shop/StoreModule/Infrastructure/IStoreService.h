#pragma once

#include "engine/core/Task.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/shop/StoreModule/Infrastructure/PurchasePlacement.h"
#include "game/shop/StoreModule/Infrastructure/StoreItem.h"

namespace game {

// The store: what it shows, and the way of a purchase from the tap to the popup that tells how it ended.
class IStoreService {
 public:
  virtual ~IStoreService() = default;
  // The player now sees other packs.
  Event<> SegmentChanged;

  // True from the moment when the store can be opened.
  virtual ReactiveProperty<bool>& Available() = 0;
  // Opens the store when the journey has reached its level.
  virtual Task<> Initialize(CancellationToken token) = 0;
  virtual void OpenStore(PurchasePlacement placement) = 0;
  // Runs a purchase with all its popups. Only one at a time; further ones end with an error at once.
  virtual Task<PurchaseResult> BuyProduct(std::string bundleKey, std::string placement, CancellationToken token) = 0;
  Task<PurchaseResult> BuyProduct(std::string bundleKey, PurchasePlacement placement, CancellationToken token) {
    return BuyProduct(std::move(bundleKey), PurchasePlacementExtensions::ToAnalyticsValue(placement), std::move(token));
  }

  // Nothing where the store has no such item.
  virtual StoreItemPtr GetStoreItem(const std::string& bundleKey) const = 0;
  // The same for what the events and records of purchases name.
  virtual StoreItemPtr GetStoreItemByBundleName(const std::string& bundleName) const = 0;
  bool HasStoreItem(const std::string& bundleKey) const { return GetStoreItem(bundleKey) != nullptr; }
  virtual std::vector<StoreItemPtr> GetStoreItems(StoreItemType type) const = 0;
  virtual bool IsStoreShowedAtLeastOnce() const = 0;
};

}  // namespace game
