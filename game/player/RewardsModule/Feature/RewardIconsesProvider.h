#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/player/RewardsModule/Feature/RewardIconsAsset.h"
#include "game/player/RewardsModule/Infrastructure/IRewardIconsProvider.h"

namespace game {

class RewardIconsesProvider final : public engine::Object,
                                    public IRewardIconsProvider,
                                    public engine::IInitializable,
                                    public engine::IDisposable {
 public:
  explicit RewardIconsesProvider(IAssetProvider& assetProvider) : _assetProvider(assetProvider) {}

  void Initialize() override { LoadIcons().Forget(); }
  void Dispose() override { _cancellation.request_stop(); }
  engine::Asset<engine::Sprite> GetRewardIcon(const std::string& rewardId) const override;

 private:
  engine::Task<> LoadIcons();

  IAssetProvider& _assetProvider;
  engine::CancellationTokenSource _cancellation;
  engine::Asset<RewardIconsAsset> _icons;
};

}  // namespace game
