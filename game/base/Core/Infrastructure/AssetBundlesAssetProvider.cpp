#include "game/base/Core/Infrastructure/AssetBundlesAssetProvider.h"

#include "engine/bundles/Bundles.h"

namespace game {

Task<bool> AssetBundlesAssetProvider::IsAssetLoaded(std::string assetKey, CancellationToken token) {
  const auto size = engine::Bundles::DownloadSize(assetKey);
  co_await size.Wait(token);
  co_return size.Result() == 0;
}

Task<AssetBundlesAssetProvider::Content> AssetBundlesAssetProvider::Provide(std::string assetKey, Load load,
                                                                            CancellationToken token) {
  const auto download = engine::Bundles::Download(assetKey);
  co_await download.Wait(token);
  download.Result();  // throws where it failed
  co_return load(assetKey);
}

}  // namespace game
