#pragma once

#include "game/levels/RuntimeConfigurationModule/Feature/LevelBatchRequest.h"
#include "game/online/Configurations/Infrastructure/IConfigsProxyResolver.h"
#include "game/online/Configurations/Infrastructure/IRuntimeConfigurationsManager.h"

namespace game {

// Asks the configuration proxy, or its cache, for levels with their texts.
class RemoteLevelsGroupFetcher final : public Object {
 public:
  RemoteLevelsGroupFetcher(IRuntimeConfigurationsManager& configurations, IConfigsProxyResolver& proxyResolver)
      : _configurations(configurations), _proxyResolver(proxyResolver) {}

  Task<ConfigLoadResult> FetchRangeAsync(std::vector<LevelBatchRequest> requests, CancellationToken token);
  // Brings all cached levels of the groups and languages, whatever the ranges.
  Task<ConfigLoadResult> TryServeFromCache(std::vector<LevelBatchRequest> requests, bool mayBeOutdated = false);

 private:
  IRuntimeConfigurationsManager& _configurations;
  IConfigsProxyResolver& _proxyResolver;
};

}  // namespace game
