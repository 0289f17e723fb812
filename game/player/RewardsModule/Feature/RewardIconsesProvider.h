#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/player/RewardsModule/Feature/RewardIconsAsset.h"
#include "game/player/RewardsModule/Infrastructure/IRewardIconsProvider.h"

namespace game {

class RewardIconsesProvider final : public Object,
                                    public IRewardIconsProvider,
                                    public engine::IInitializable,
                                    public engine::IDisposable {
 public:
  explicit RewardIconsesProvider(IAssetProvider& assetProvider) : _assetProvider(assetProvider) {}

  void Initialize() override { LoadIcons().Forget(); }
  void Dispose() override { _cancellation.request_stop(); }
  Asset<engine::Sprite> GetRewardIcon(const std::string& rewardId) const override;

 private:
  Task<> LoadIcons();

  IAssetProvider& _assetProvider;
  CancellationTokenSource _cancellation;
  Asset<RewardIconsAsset> _icons;
};

}  // namespace game
