#pragma once

#include "engine/templates/Asset.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

struct RewardTemplateEntry {
  std::string rewardId;
  engine::Asset<BaseRewardView> prefab;

  void Bind(engine::Fields& fields);
};

// Which template shows which reward.
class RewardsAsset final : public engine::Component {
 public:
  std::vector<RewardTemplateEntry> rewards;

  void Bind(engine::Fields& fields) override;

  static inline const engine::ComponentClass<RewardsAsset> registered;
};

}  // namespace game
