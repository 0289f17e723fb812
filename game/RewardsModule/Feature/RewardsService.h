/*
 * Declares the service that checks reward ids and collects rewards given as amounts by id. It owns
 * none of the four objects it works with: they come in as references and must outlive it.
 */
#pragma once

#include "game/LogServiceModule/Infrastructure/ILogService.h"
#include "game/RewardsModule/Infrastructure/IRewardPrefabProvider.h"
#include "game/RewardsModule/Infrastructure/IRewardsService.h"
#include "game/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/ZephraneModule/Infrastructure/IInventoryProvider.h"

namespace game {

class RewardsService final : public IRewardsService {
 public:
  RewardsService(IInventoryProvider& inventoryProvider, const IRewardPrefabProvider& rewardPrefabProvider,
                 ITimeProviderSwitcher& timeProvider, ILogService& logService)
      : _inventoryProvider(inventoryProvider),
        _rewardPrefabProvider(rewardPrefabProvider),
        _timeProvider(timeProvider),
        _logService(logService) {}

  bool IsRewardValid(const std::string& rewardId) const override;
  // The map holds each id once, so a caller with several amounts of one reward must add them up
  // first.
  bool CollectRewards(const std::map<std::string, int>& rewards, const std::string& source) override;

 private:
  IInventoryProvider& _inventoryProvider;
  // Const, so only the provider's const methods can be called from here.
  const IRewardPrefabProvider& _rewardPrefabProvider;
  ITimeProviderSwitcher& _timeProvider;
  ILogService& _logService;
};

}  // namespace game
