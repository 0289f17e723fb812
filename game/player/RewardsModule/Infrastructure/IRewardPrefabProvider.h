#pragma once

#include <map>
#include <vector>

#include "game/player/RewardsModule/Infrastructure/BaseRewardView.h"

namespace game {

// Makes what shows a reward.
class IRewardPrefabProvider {
 public:
  virtual ~IRewardPrefabProvider() = default;
  virtual bool HasRewardPrefab(const std::string& rewardId) const = 0;
  // A new view for each reward that has a template; the caller places and destroys them.
  virtual std::vector<Ref<BaseRewardView>> GetRewards(const std::map<std::string, int>& rewards) = 0;
};

}  // namespace game
