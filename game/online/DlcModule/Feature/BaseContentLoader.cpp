#include "game/online/DlcModule/Feature/BaseContentLoader.h"

namespace game {

AssetInfo DescribeAsset(std::string assetKey, const engine::Handle<int64_t>& size,
                        const engine::Handle<std::vector<engine::BundleLocation>>& locations) {
  AssetInfo info{.assetKey = std::move(assetKey), .loadPath = {}, .bundleStatus = {}};
  const int64_t bytes = size.Result();
  info.bundleStatus = bytes > 0 ? "REMOTE" : "CACHED";
  info.bundleSizeInMegabytes = std::nearbyint(static_cast<float>(bytes) * 0.000001f * 100.0) / 100;
  if (const auto error = locations.Error())
    Log::Error("[Addressables] Operation failed. Error: {}", error->message);
  else
    for (const engine::BundleLocation& location : locations.Result())
      if (info.loadPath.empty() && !location.dependencies.empty()) info.loadPath = location.dependencies.front();
  Log::Info("[Addressables] Asset {} info:\n bundle size => {} mb,\n status => {},\n loadPath => {}", info.assetKey,
            info.bundleSizeInMegabytes, info.bundleStatus, info.loadPath);
  return info;
}

std::string GetDownloadError(const engine::AnyHandle& handle) {
  for (auto error = handle.Error(); error; error = error->inner)
    if (error->isDownload) return error->message;
  return "";
}

}  // namespace game
