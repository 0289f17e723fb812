#include "game/online/DlcModule/Feature/ContentPreloader.h"

#include "engine/bundles/Bundles.h"
#include "game/online/DlcModule/Feature/ProgressThinner.h"

namespace game {

Task<> ContentPreloader::PreloadContent(std::string assetKeyOrLabel) {
  const engine::UtcTime start = engine::Clock::UtcNow();
  const int64_t size = co_await GetRequiredDownloadBytesSize(assetKeyOrLabel);
  if (size <= 0)
    Log::Info("[Addressables] Content already cached, no need to preload dependencies");
  else
    co_await Download(assetKeyOrLabel);
  const std::chrono::duration<double> seconds = engine::Clock::UtcNow() - start;
  Log::Info("[Addressables] Resource {} preloaded in {} seconds", assetKeyOrLabel, seconds.count());
}

Task<> ContentPreloader::Download(std::string key) {
  const auto download = engine::Bundles::Download(key);
  ProgressThinner thinner;
  while (download.Status() == engine::HandleStatus::None) {
    const float progress = ProgressThinner::Of(download);
    if (thinner.IsWorthTelling(progress)) {
      OnAssetLoadingProgress.Raise(progress);
      Log::Info("[Addressables] Preloading {} : {}%", key, ProgressThinner::Percent(progress));
    }
    co_await engine::NextFrame();
  }
  OnAssetLoadingProgress.Raise(1);
  download.Result();  // throws where it failed
}

Task<int64_t> ContentPreloader::GetRequiredDownloadBytesSize(std::string assetId) {
  const auto measuring = engine::Bundles::DownloadSize(assetId);
  co_await measuring.Wait();
  co_return measuring.Result();
}

}  // namespace game
