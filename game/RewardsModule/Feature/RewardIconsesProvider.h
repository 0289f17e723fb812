/*
 * Hands out reward icons by reward id from an icon asset that is loaded in the background.
 * Initialising starts the load, and disposing asks for it to stop.
 */
#pragma once

#include "game/Core/Infrastructure/IAssetProvider.h"
#include "game/RewardsModule/Feature/RewardIconsAsset.h"
#include "game/RewardsModule/Infrastructure/IRewardIconsProvider.h"

namespace game {

class RewardIconsesProvider final : public engine::Object,
                                    public IRewardIconsProvider,
                                    public engine::IInitializable,
                                    public engine::IDisposable {
 public:
  explicit RewardIconsesProvider(IAssetProvider& assetProvider) : _assetProvider(assetProvider) {}

  // Returns before the icons are there, so a lookup can come while the load is still under way.
  void Initialize() override { LoadIcons().Forget(); }
  // Only requests the stop and does not wait for the load to end.
  void Dispose() override { _cancellation.request_stop(); }
  engine::Asset<engine::Sprite> GetRewardIcon(const std::string& rewardId) const override;

 private:
  engine::Task<> LoadIcons();

  IAssetProvider& _assetProvider;
  engine::CancellationTokenSource _cancellation;
  engine::Asset<RewardIconsAsset> _icons;
};

}  // namespace game
