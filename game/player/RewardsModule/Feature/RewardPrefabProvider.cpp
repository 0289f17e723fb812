#include "game/player/RewardsModule/Feature/RewardPrefabProvider.h"

namespace game {

RewardPrefabProvider::RewardPrefabProvider(const Asset<RewardsAsset>& rewards, IGameObjectFactory& gameObjectFactory,
                                           IL12& l12)
    : _gameObjectFactory(gameObjectFactory), _l12(l12) {
  for (const RewardTemplateEntry& reward : rewards->rewards)
    if (!_prefabs.emplace(reward.rewardId, reward.prefab).second)
      throw engine::ContentException("Two templates show the reward " + reward.rewardId);
}

std::vector<Ref<BaseRewardView>> RewardPrefabProvider::GetRewards(const std::map<std::string, int>& rewards) {
  std::vector<Ref<BaseRewardView>> views;
  for (const auto& [rewardId, amount] : rewards) {
    const auto prefab = _prefabs.find(rewardId);
    if (prefab == _prefabs.end()) continue;
    const auto view = _gameObjectFactory.CreateFromComponentOnPrefab(*prefab->second);
    view->LocalizationComponent().Localize(_l12);
    view->SetRewardAmount(amount);
    views.push_back(view);
  }
  return views;
}

}  // namespace game
