#pragma once

#include "game/shop/InAppPurchaseModule/Infrastructure/ProductData.h"
#include "game/shop/StoreModule/Infrastructure/StoreItem.h"

namespace game {

// What the catalogue says about a product for the store alone.
struct StoreItemMetadata {
  std::string type;
  std::string icon;
  std::string labelType;
  std::string labelText;
  std::string segmentAfterPurchase;
  int labelParam = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("type", type)("icon", icon)("labelType", labelType)("labelText", labelText);
    fields("segmentAfterPurchase", segmentAfterPurchase)("labelParam", labelParam);
  }
};

// An unknown type, icon or label reads as the enumeration's first value.
StoreItem MakeStoreItem(const ProductData& product, std::string localizedPrice);

}  // namespace game
