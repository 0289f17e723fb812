#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"

namespace game {

// Provides downloadable content, by its address.
class AssetBundlesAssetProvider final : public IAssetProvider {
 public:
  engine::Task<bool> IsAssetLoaded(std::string assetKey, engine::CancellationToken token) override;

 protected:
  engine::Task<Content> Provide(std::string assetKey, Load load, engine::CancellationToken token) override;
  void Release(const std::string& assetKey, const Unload& unload) override { unload(assetKey); }
};

}  // namespace game
