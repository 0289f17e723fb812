#pragma once

#include "engine/core/Container.h"
#include "game/online/Configurations/Feature/ProtobufConfigProvider.h"
#include "game/online/Configurations/Infrastructure/IConfigsEndpointBuilder.h"
#include "game/online/Configurations/Infrastructure/IRuntimeConfigurationsManager.h"

namespace game {

class RuntimeConfigurationsManager final : public Object, public IRuntimeConfigurationsManager {
 public:
  RuntimeConfigurationsManager(std::vector<IConfigProvider*> providers, engine::Container& container,
                               IConfigsEndpointBuilder& endpointBuilder);

  Task<ConfigLoadResult> LoadConfigsAsync(ConfigLoadOptions options, CancellationToken token) override;
  Task<ConfigLoadResult> TryRestoreFromCache(ConfigBatchRequest request, bool mayBeOutdated) override;

 private:
  using Batches = BaseConfigsLoader::Batches;

  bool IsCurrent(const std::vector<std::string>& names, const Batches& cached) const;
  // Hands each batch to its configuration. Equal ones count as often as they come, but are applied once.
  Task<std::vector<AppliedBatchInfo>> RewriteConfigsToCollections(std::shared_ptr<const Batches> batches);
  Task<AppliedBatchInfo> RewriteConfigToCollection(const BatchFileEntity& batch);

  IConfigProvider& _provider;  // of messages; levels come in no other form
  engine::Container& _container;
  IConfigsEndpointBuilder& _endpointBuilder;
  // What the game has been given since its start. The next one may have to do with it.
  BaseConfigsLoader::Versions _inUse;
};

}  // namespace game
