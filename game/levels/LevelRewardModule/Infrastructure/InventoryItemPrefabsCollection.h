#pragma once

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

struct InventoryItemPrefabConfig {
  std::string itemId;
  Asset<BaseRewardView> prefab;

  void Bind(Fields& fields) { fields("itemId", itemId)("prefab", prefab); }
};

// Which template shows which inventory item.
class InventoryItemPrefabsCollection final : public Component {
 public:
  static inline const ComponentClass<InventoryItemPrefabsCollection> registered;

  void Bind(Fields& fields) override { fields("configs", configs); }
  // Nothing for an item that has none.
  Asset<BaseRewardView> PrefabOf(const std::string& itemId) const {
    const auto* const config = Find(configs, itemId, &InventoryItemPrefabConfig::itemId);
    return config ? config->prefab : Asset<BaseRewardView>();
  }

  std::vector<InventoryItemPrefabConfig> configs;
};

}  // namespace game
