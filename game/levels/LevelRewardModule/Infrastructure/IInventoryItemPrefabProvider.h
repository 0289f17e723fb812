#pragma once

#include <memory>

#include "engine/core/Container.h"
#include "game/levels/LevelRewardModule/Infrastructure/InventoryItemPrefabsCollection.h"

namespace game {

// Knows the templates that show inventory items.
class IInventoryItemPrefabProvider {
 public:
  virtual ~IInventoryItemPrefabProvider() = default;
  // Its templates go before all others until the answer is disposed of or dies.
  [[nodiscard]] virtual std::shared_ptr<engine::IDisposable> Push(Asset<InventoryItemPrefabsCollection> collection) = 0;
  // Nothing for an item that has none.
  virtual Asset<BaseRewardView> GetItemPrefab(const std::string& itemId) const = 0;
};

}  // namespace game
