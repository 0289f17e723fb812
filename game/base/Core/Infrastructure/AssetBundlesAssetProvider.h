#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"

namespace game {

// Provides downloadable content, by its address.
class AssetBundlesAssetProvider final : public IAssetProvider {
 public:
  Task<bool> IsAssetLoaded(std::string assetKey, CancellationToken token) override;

 protected:
  Task<Content> Provide(std::string assetKey, Load load, CancellationToken token) override;
  void Release(const std::string& assetKey, const Unload& unload) override { unload(assetKey); }
};

}  // namespace game
