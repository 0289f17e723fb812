#pragma once

#include "game/shop/StoreModule/Infrastructure/StoreItem.h"

namespace content {
class StoreConfigsItem;
}

namespace game {

// Chooses which items of one type the store shows.
class IStoreItemsWrapper {
 public:
  virtual ~IStoreItemsWrapper() = default;
  virtual StoreItemType ItemType() const = 0;
  // Without a configuration for the player's price segment there is none to go by.
  virtual std::vector<StoreItemPtr> GetEnumerable(const std::vector<StoreItemPtr>& items,
                                                  const content::StoreConfigsItem* config) const = 0;
};

// Those that the player's price segment names, or else the first three.
class BoosterItemsWrapper final : public IStoreItemsWrapper {
 public:
  static constexpr size_t DefaultCount = 3;

  StoreItemType ItemType() const override { return StoreItemType::Booster; }
  std::vector<StoreItemPtr> GetEnumerable(const std::vector<StoreItemPtr>& items,
                                          const content::StoreConfigsItem* config) const override;
};

}  // namespace game
