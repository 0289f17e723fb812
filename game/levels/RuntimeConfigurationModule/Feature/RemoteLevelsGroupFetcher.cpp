#include "game/levels/RuntimeConfigurationModule/Feature/RemoteLevelsGroupFetcher.h"

namespace game {
namespace {

constexpr char kNoOptions[] = "Failed to build config load options.";

ConfigBatchRequest ToBatchRequest(const std::vector<LevelBatchRequest>& requests) {
  ConfigBatchRequest batch;
  for (const LevelBatchRequest& levels : requests)
    batch.AddRangeWithLinkedCollection(ToCollectionName(levels.group), levels.startIndex, levels.count,
                                       ToCollectionName(levels.languageCode));
  return batch;
}

}  // namespace

Task<ConfigLoadResult> RemoteLevelsGroupFetcher::FetchRangeAsync(std::vector<LevelBatchRequest> requests,
                                                                 CancellationToken token) {
  const std::optional<std::string> proxy = _proxyResolver.TryGetProxyUrl();
  if (!proxy || requests.empty()) return CompletedTask(ConfigLoadResult::Failed(kNoOptions));
  return _configurations.LoadConfigsAsync({*proxy, ToBatchRequest(requests)}, std::move(token));
}

Task<ConfigLoadResult> RemoteLevelsGroupFetcher::TryServeFromCache(std::vector<LevelBatchRequest> requests,
                                                                   bool mayBeOutdated) {
  if (!_proxyResolver.IsProxyEnabled() || requests.empty()) return CompletedTask(ConfigLoadResult::Failed(kNoOptions));
  return _configurations.TryRestoreFromCache(ToBatchRequest(requests), mayBeOutdated);
}

}  // namespace game
