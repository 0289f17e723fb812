#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/player/RewardsModule/Feature/RewardsAsset.h"
#include "game/player/RewardsModule/Infrastructure/IRewardPrefabProvider.h"

namespace game {

class RewardPrefabProvider final : public IRewardPrefabProvider {
 public:
  // Two templates for one reward are refused.
  RewardPrefabProvider(const Asset<RewardsAsset>& rewards, IGameObjectFactory& gameObjectFactory, IL12& l12);

  bool HasRewardPrefab(const std::string& rewardId) const override { return _prefabs.contains(rewardId); }
  std::vector<Ref<BaseRewardView>> GetRewards(const std::map<std::string, int>& rewards) override;

 private:
  std::map<std::string, Asset<BaseRewardView>> _prefabs;
  IGameObjectFactory& _gameObjectFactory;
  IL12& _l12;
};

}  // namespace game
