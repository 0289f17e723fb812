#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"

namespace game {

// Base of those who load content by key and keep it. What was missing once is not looked for again.
class AssetLoaderBase : public Object {
 public:
  explicit AssetLoaderBase(IAssetProvider& assetProvider) : _assetProvider(assetProvider) {}

  // Nothing where there is no such content, it is of another kind, or the loading was cancelled.
  template <class T>
  Task<Asset<T>> LoadAssetAsync(std::string assetKey, CancellationToken token = {}) {
    if (!_loadedAssets.contains(assetKey)) {
      Asset<T> asset = co_await _assetProvider.ProvideAsset<T>(assetKey, token);
      if (token.stop_requested()) {
        if (asset) _assetProvider.ReleaseAsset(asset);
        co_return Asset<T>();
      }
      // Somebody else may have been faster; then both have the same object.
      _loadedAssets.try_emplace(assetKey, LoadedAsset{typeid(T), asset.Share(), [this, asset] {
                                                        if (asset) _assetProvider.ReleaseAsset(asset);
                                                      }});
    }
    const LoadedAsset& loaded = _loadedAssets.at(assetKey);
    if (loaded.type != typeid(T)) co_return Asset<T>();
    co_return Asset<T>(assetKey, std::static_pointer_cast<const T>(loaded.content));
  }

  void ReleaseAllLoadedAssets() {
    for (const auto& [key, loaded] : std::exchange(_loadedAssets, {})) loaded.release();
  }

 private:
  struct LoadedAsset {
    std::type_index type;
    std::shared_ptr<const void> content;
    std::function<void()> release;
  };
  IAssetProvider& _assetProvider;
  std::map<std::string, LoadedAsset> _loadedAssets;
};

}  // namespace game
