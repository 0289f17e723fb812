#include "game/levels/RuntimeConfigurationModule/Feature/RemoteLevelsGroupFetcher.h"

namespace game {
namespace {

constexpr char kNoOptions[] = "Failed to build config load options.";

ConfigBatchRequest ToBatchRequest(const std::vector<LevelBatchRequest>& specifications) {
  ConfigBatchRequest request;
  for (const LevelBatchRequest& levels : specifications)
    request.AddRangeWithLinkedCollection(ToCollectionName(levels.group), levels.startIndex, levels.count,
                                         ToCollectionName(levels.languageCode));
  return request;
}

}  // namespace

engine::Task<ConfigLoadResult> RemoteLevelsGroupFetcher::FetchRangeAsync(std::vector<LevelBatchRequest> specifications,
                                                                         engine::CancellationToken token) {
  const std::optional<std::string> proxy = _proxyResolver.TryGetProxyUrl();
  if (!proxy || specifications.empty()) return engine::CompletedTask(ConfigLoadResult::Failed(kNoOptions));
  return _configurations.LoadConfigsAsync({*proxy, ToBatchRequest(specifications)}, std::move(token));
}

engine::Task<ConfigLoadResult> RemoteLevelsGroupFetcher::TryServeFromCache(
    std::vector<LevelBatchRequest> specifications) {
  if (!_proxyResolver.IsProxyEnabled() || specifications.empty())
    return engine::CompletedTask(ConfigLoadResult::Failed(kNoOptions));
  return _configurations.TryRestoreFromCache(ToBatchRequest(specifications));
}

}  // namespace game
