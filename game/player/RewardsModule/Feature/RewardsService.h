#pragma once

#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/RewardsModule/Infrastructure/IRewardPrefabProvider.h"
#include "game/player/RewardsModule/Infrastructure/IRewardsService.h"

namespace game {

class RewardsService final : public IRewardsService {
 public:
  RewardsService(IInventoryProvider& inventoryProvider, const IRewardPrefabProvider& rewardPrefabProvider,
                 IServerDateTimeProvider& serverDateTimeProvider)
      : _inventoryProvider(inventoryProvider),
        _rewardPrefabProvider(rewardPrefabProvider),
        _serverDateTimeProvider(serverDateTimeProvider) {}

  bool IsRewardValid(const std::string& rewardId) const override;
  bool CollectRewards(const std::map<std::string, int>& rewards, const std::string& source) override;

 private:
  IInventoryProvider& _inventoryProvider;
  const IRewardPrefabProvider& _rewardPrefabProvider;
  IServerDateTimeProvider& _serverDateTimeProvider;
};

}  // namespace game
