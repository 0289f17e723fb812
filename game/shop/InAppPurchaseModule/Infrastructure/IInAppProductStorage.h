#pragma once

#include "engine/core/Task.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/ProductData.h"

namespace game {

// The catalogue: everything that is sold for real money. It is empty until the backend has told it.
class IInAppProductStorage {
 public:
  using Product = std::shared_ptr<const ProductData>;

  virtual ~IInAppProductStorage() = default;
  // Asks the backend once; false when there was no answer that could be read.
  virtual Task<bool> Initialize(CancellationToken token) = 0;
  // One that is sold at two placements is there twice.
  virtual const std::vector<Product>& GetAllProducts() const = 0;
  // The first one; nothing where there is none.
  virtual Product TryGetByProductId(const std::string& productId) const = 0;
  virtual std::vector<Product> GetProductsByPlacement(const std::string& placement) const = 0;
  // The first one; nothing where there is none.
  virtual Product GetProductByBundleKey(const std::string& bundleKey) const = 0;
};

}  // namespace game
