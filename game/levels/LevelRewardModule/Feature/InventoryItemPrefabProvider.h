#pragma once

#include <list>

#include "game/levels/LevelRewardModule/Infrastructure/IInventoryItemPrefabProvider.h"

namespace game {

class InventoryItemPrefabProvider final : public Object, public IInventoryItemPrefabProvider {
 public:
  using Collection = Asset<InventoryItemPrefabsCollection>;

  explicit InventoryItemPrefabProvider(const Collection& collection) : _collections{collection} {}

  std::shared_ptr<engine::IDisposable> Push(Collection collection) override;
  Asset<BaseRewardView> GetItemPrefab(const std::string& itemId) const override;

 private:
  std::list<Collection> _collections;  // the latest first
};

}  // namespace game
