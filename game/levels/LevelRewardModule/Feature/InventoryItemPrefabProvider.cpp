#include "game/levels/LevelRewardModule/Feature/InventoryItemPrefabProvider.h"

#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

std::shared_ptr<engine::IDisposable> InventoryItemPrefabProvider::Push(Collection collection) {
  _collections.push_front(std::move(collection));
  return std::make_shared<ActionDisposable>(
      [self = std::static_pointer_cast<InventoryItemPrefabProvider>(shared_from_this()),
       pushed = _collections.begin()] { self->_collections.erase(pushed); });
}

Asset<BaseRewardView> InventoryItemPrefabProvider::GetItemPrefab(const std::string& itemId) const {
  for (const Collection& collection : _collections) {
    const auto& configs = collection->configs;
    if (const auto* const config = Find(configs, itemId, &InventoryItemPrefabConfig::itemId)) return config->prefab;
  }
  return {};
}

}  // namespace game
