#include "game/online/DlcModule/Feature/ContentCleaner.h"

#include "engine/bundles/Bundles.h"

namespace game {

Task<> ContentCleaner::ClearDependencyCacheAsync(std::string assetKeyOrLabel, CancellationToken token) {
  const auto clearing = engine::Bundles::ClearCache(assetKeyOrLabel);
  Log::Info("[Addressables] Cleaning: {}", assetKeyOrLabel);
  co_await clearing.Wait(std::move(token));
  clearing.Result();  // throws where it failed
  Log::Info("[Addressables] {} removed", assetKeyOrLabel);
}

void ContentCleaner::ClearAllBundlesCache() {
  engine::Bundles::ClearAll();
  Log::Info("[Addressables] All cache cleared !");
}

}  // namespace game
