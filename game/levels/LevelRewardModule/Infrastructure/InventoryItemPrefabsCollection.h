#pragma once

#include "engine/templates/Template.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

struct InventoryItemPrefabConfig {
  std::string itemId;
  engine::Asset<BaseRewardView> prefab;

  void Bind(engine::Fields& fields) { fields("itemId", itemId)("prefab", prefab); }
};

// Which template shows which inventory item.
class InventoryItemPrefabsCollection final : public engine::Component {
 public:
  static inline const engine::ComponentClass<InventoryItemPrefabsCollection> registered;

  std::vector<InventoryItemPrefabConfig> configs;

  void Bind(engine::Fields& fields) override { fields("configs", configs); }
};

}  // namespace game
