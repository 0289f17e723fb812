#include "game/player/RewardsModule/Feature/RewardIconsesProvider.h"

namespace game {

Task<> RewardIconsesProvider::LoadIcons() {
  _icons =
      co_await _assetProvider.ProvideAsset<RewardIconsAsset>("Configs/RewardsIconsAsset", _cancellation.get_token());
}

Asset<engine::Sprite> RewardIconsesProvider::GetRewardIcon(const std::string& rewardId) const {
  if (_icons)
    for (const RewardIconAsset& icon : _icons->rewards)
      if (icon.rewardId == rewardId) return icon.rewardSprite;
  return {};
}

}  // namespace game
