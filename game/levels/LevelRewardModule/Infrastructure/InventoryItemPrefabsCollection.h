#pragma once

#include "engine/templates/Template.h"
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

  std::vector<InventoryItemPrefabConfig> configs;

  void Bind(Fields& fields) override { fields("configs", configs); }
};

}  // namespace game
