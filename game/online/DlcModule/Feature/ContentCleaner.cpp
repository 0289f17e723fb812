#include "game/online/DlcModule/Feature/ContentCleaner.h"

#include "engine/bundles/Bundles.h"

namespace game {

engine::Task<> ContentCleaner::ClearDependencyCacheAsync(std::string assetKeyOrLabel, engine::CancellationToken token) {
  const auto clearing = engine::Bundles::ClearCache(assetKeyOrLabel);
  engine::Log::Info("[Addressables] Cleaning: {}", assetKeyOrLabel);
  co_await clearing.Wait(std::move(token));
  clearing.Result();  // throws where it failed
  engine::Log::Info("[Addressables] {} removed", assetKeyOrLabel);
}

void ContentCleaner::ClearAllBundlesCache() {
  engine::Bundles::ClearAll();
  engine::Log::Info("[Addressables] All cache cleared !");
}

}  // namespace game
