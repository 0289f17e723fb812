#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "game/base/Helpers/Infrastructure/Find.h"
namespace game {

// The rewards of levels that are earned and not yet paid, each once.
struct LevelRewardData {
  bool IsRewardPending(const std::string& rewardId) const { return Contains(pendingRewardIds, rewardId); }
  void AddPendingReward(const std::string& rewardId) {
    if (!IsRewardPending(rewardId)) pendingRewardIds.push_back(rewardId);
  }
  void RemovePendingReward(const std::string& rewardId) { std::erase(pendingRewardIds, rewardId); }

  std::vector<std::string> pendingRewardIds;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("pendingRewardIds", pendingRewardIds);
  }
};

}  // namespace game
