#pragma once

#include "game/online/DlcModule/Feature/ProgressThinner.h"
#include "game/online/DlcModule/Infrastructure/IContentLoader.h"

namespace game {

// Reads the answers of the two questions about an asset, and writes them to the log.
AssetInfo DescribeAsset(std::string assetKey, const engine::Handle<int64_t>& size,
                        const engine::Handle<std::vector<engine::BundleLocation>>& locations);
// Why a download failed; empty where it didn't, or where something else was to blame.
std::string GetDownloadError(const engine::AnyHandle& handle);

// Base of the loaders of one kind of content: it follows the downloads and tells their failures.
template <class Interface>
class BaseContentLoader : public Object, public Interface {
 public:
  Task<AssetInfo> GetAssetInfo(std::string assetKey) override {
    const auto size = engine::Bundles::DownloadSize(assetKey);
    co_await size.Wait();
    const auto locations = engine::Bundles::Locations(assetKey);
    co_await locations.Wait();
    AssetInfo info = DescribeAsset(std::move(assetKey), size, locations);
    co_return info;
  }

 protected:
  template <class T>
  Task<Asset<T>> LoadAsset(std::string key, CancellationToken token) {
    const auto handle = engine::Bundles::Load<T>(key);
    TrackProgress(handle, key).Forget();
    auto waiting = handle.Wait(token);
    const bool isCancelled = co_await engine::Quiet(std::move(waiting));
    if (isCancelled || token.stop_requested()) co_return Asset<T>();
    if (const std::string error = GetDownloadError(handle); !error.empty())
      Log::Error("[Addressables] Download error happened: {}", error);
    co_return handle.Error() ? Asset<T>() : handle.Result();
  }

  template <class T>
  Task<std::pair<engine::Handle<std::vector<Asset<T>>>, std::vector<Asset<T>>>> LoadAssetsAsync(
      std::vector<std::string> assetKeysOrLabel, CancellationToken token) {
    std::pair<engine::Handle<std::vector<Asset<T>>>, std::vector<Asset<T>>> loaded;
    if (assetKeysOrLabel.empty()) {
      Log::Warning("[Addressables] LoadAssetsAsync received an empty or null reference list.");
      co_return loaded;
    }
    loaded.first = engine::Bundles::LoadAll<T>(std::move(assetKeysOrLabel));
    auto waiting = loaded.first.Wait(token);
    const bool isCancelled = co_await engine::Quiet(std::move(waiting));
    if (isCancelled || token.stop_requested()) co_return loaded;
    if (loaded.first.Error())
      Log::Error("[Addressables] Failed to load assets by references");
    else
      loaded.second = loaded.first.Result();
    co_return loaded;
  }

 private:
  Task<> TrackProgress(engine::AnyHandle handle, std::string key) {
    ProgressThinner thinner;
    std::pair<int64_t, int64_t> bytes;
    while (handle.IsValid() && handle.Status() == engine::HandleStatus::None) {
      bytes = {handle.BytesDone(), handle.BytesTotal()};
      const float progress = ProgressThinner::Of(handle);
      if (thinner.IsWorthTelling(progress)) {
        this->OnAssetLoadingProgress.Raise(progress);
        this->OnAssetLoadingSizeProgress.Raise(bytes.first, bytes.second);
        Log::Info("[Addressables] Asset {} loading progress: {} ...", key, ProgressThinner::Percent(progress));
      }
      co_await engine::NextFrame();
    }
    this->OnAssetLoadingProgress.Raise(1);
    this->OnAssetLoadingSizeProgress.Raise(bytes.first, bytes.second);
  }
};

}  // namespace game
