#include "game/levels/LevelRewardModule/Feature/InventoryItemPrefabProvider.h"

#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"

namespace game {

std::shared_ptr<engine::IDisposable> InventoryItemPrefabProvider::Push(Collection collection) {
  _collections.push_front(std::move(collection));
  return std::make_shared<ActionDisposable>(
      [self = std::static_pointer_cast<InventoryItemPrefabProvider>(shared_from_this()),
       pushed = _collections.begin()] { self->_collections.erase(pushed); });
}

Asset<BaseRewardView> InventoryItemPrefabProvider::GetItemPrefab(const std::string& itemId) const {
  for (const Collection& collection : _collections)
    if (Asset<BaseRewardView> prefab = collection->PrefabOf(itemId)) return prefab;
  return {};
}

}  // namespace game
