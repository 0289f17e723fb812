#pragma once

#include "engine/templates/Asset.h"
#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

struct RewardTemplateEntry {
  std::string rewardId;
  Asset<BaseRewardView> prefab;

  void Bind(Fields& fields);
};

// Which template shows which reward.
class RewardsAsset final : public Component {
 public:
  std::vector<RewardTemplateEntry> rewards;

  void Bind(Fields& fields) override;

  static inline const ComponentClass<RewardsAsset> registered;
};

}  // namespace game
