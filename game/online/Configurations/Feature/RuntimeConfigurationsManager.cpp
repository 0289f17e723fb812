#include "game/online/Configurations/Feature/RuntimeConfigurationsManager.h"

#include <algorithm>

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/Configurations/Infrastructure/IMergeableCollection.h"

namespace game {

namespace {

IConfigProvider& FindMessageProvider(const std::vector<IConfigProvider*>& providers) {
  for (IConfigProvider* provider : providers)
    if (provider->ContentType() == ConfigurationContentType::Protobuf) return *provider;
  throw std::logic_error("Nobody provides configurations as messages");
}

}  // namespace

RuntimeConfigurationsManager::RuntimeConfigurationsManager(std::vector<IConfigProvider*> providers,
                                                           engine::Container& container,
                                                           IConfigsEndpointBuilder& endpointBuilder)
    : _provider(FindMessageProvider(providers)), _container(container), _endpointBuilder(endpointBuilder) {}

Task<ConfigLoadResult> RuntimeConfigurationsManager::LoadConfigsAsync(ConfigLoadOptions options,
                                                                      CancellationToken token) {
  engine::ThrowIfCancelled(token);
  std::string error;
  try {
    const std::string endpoint = _endpointBuilder.BuildConfigsEndpoint(options.baseDomain);
    const auto batches =
        std::make_shared<const Batches>(co_await _provider.Loader().LoadConfigs(endpoint, options.configBatchRequest));
    if (batches->empty()) co_return ConfigLoadResult::Failed("No configs loaded");
    std::vector<AppliedBatchInfo> applied = co_await RewriteConfigsToCollections(batches);
    if (options.useCache) {
      const std::string folder = _provider.PersistentDataConfigsFolder();
      const BaseConfigsLoader::Versions inUse = _inUse;
      co_await engine::ToWorker();
      try {
        _provider.Loader().PersistConfigBatchContainers(*batches, folder, true, inUse);
      } catch (const std::exception& e) {  // what is loaded can be played all the same
        Log::Error("[RuntimeConfigs] Failed to cache configs: {}", e.what());
      }
      co_await engine::ToMain();
    }
    co_return ConfigLoadResult::SucceededWith(std::move(applied));
  } catch (const std::exception& e) {
    error = e.what();
  }
  co_await engine::ToMain();
  co_return ConfigLoadResult::Failed("Provider ProtobufConfigProvider failed: " + error);
}

Task<ConfigLoadResult> RuntimeConfigurationsManager::TryRestoreFromCache(ConfigBatchRequest request,
                                                                         bool mayBeOutdated) {
  const std::vector<std::string> names = request.GetAllCollections();
  if (names.empty()) co_return ConfigLoadResult::Failed("[RuntimeConfigs] No requested config collections");
  std::string error;
  try {
    const std::string folder = _provider.PersistentDataConfigsFolder();
    co_await engine::ToWorker();
    const auto cached = std::make_shared<const Batches>(_provider.Loader().LoadCachedBatchContainers(folder, names));
    co_await engine::ToMain();
    // What is outdated stays until newer ones take its place.
    if (cached->empty() || (!mayBeOutdated && !IsCurrent(names, *cached)))
      co_return ConfigLoadResult::Failed("[RuntimeConfigs] Local cached configs are outdated");
    co_return ConfigLoadResult::SucceededWith(co_await RewriteConfigsToCollections(cached));
  } catch (const std::exception& e) {
    error = e.what();
  }
  co_await engine::ToMain();
  co_return ConfigLoadResult::Failed("[RuntimeConfigs] Cache serving failed: " + error);
}

bool RuntimeConfigurationsManager::IsCurrent(const std::vector<std::string>& names, const Batches& cached) const {
  const SegmentFileEntity* const segment = _provider.Loader().CurrentSegmentEntity();
  if (!segment) return false;
  // Without the server nobody knows what is current: levels may have been updated after the list.
  const bool isOffline = _provider.Loader().IsOfflineMode();
  const auto isCurrent = [&](const BatchFileEntity& batch) {
    if (isOffline) return true;
    const ConfigVariantForSegment link{batch.config, batch.variantName, batch.v};
    return Contains(segment->linkedConfigs, link);
  };
  return std::ranges::all_of(cached, isCurrent) && std::ranges::all_of(names, [&](const std::string& name) {
           return Contains(cached, name, &BatchFileEntity::config);
         });
}

Task<std::vector<AppliedBatchInfo>> RuntimeConfigurationsManager::RewriteConfigsToCollections(
    std::shared_ptr<const Batches> batches) {
  std::vector<AppliedBatchInfo> applied;
  std::vector<std::pair<const BatchFileEntity*, AppliedBatchInfo>> done;
  for (const BatchFileEntity& batch : *batches) {
    if (batch.variantContentBytes.empty()) continue;
    _inUse.emplace(batch.config, batch.v);
    auto equal = std::ranges::find_if(done, [&](const auto& before) { return *before.first == batch; });
    if (equal == done.end()) {
      AppliedBatchInfo info = co_await RewriteConfigToCollection(batch);
      equal = done.insert(done.end(), {&batch, std::move(info)});
    }
    applied.push_back(equal->second);
  }
  co_return applied;
}

Task<AppliedBatchInfo> RuntimeConfigurationsManager::RewriteConfigToCollection(const BatchFileEntity& batch) {
  std::string error;
  try {
    auto& consumer = _container.Resolve<IConfigurationConsumer>(batch.config);
    const ConfigDataStructure data{batch.variantName, batch.variantContentBytes};
    if (auto* const levels = dynamic_cast<IMergeableCollection*>(&consumer)) {
      const MergeApplyResult merged = levels->TryMerge(data);
      co_return AppliedBatchInfo{merged.success, batch.config, batch.variantName, merged.startIndex, merged.count};
    }
    const std::vector<ConfigDataStructure> variants{data};
    co_await engine::ToWorker();
    try {
      consumer.AddConfigurationData(variants);
    } catch (const std::exception& e) {
      error = e.what();
    }
    co_await engine::ToMain();
    if (error.empty()) {
      consumer.ConsumeConfigurationData(data);
      co_return AppliedBatchInfo{true, batch.config, batch.variantName, 0, -1};
    }
  } catch (const std::exception& e) {
    error = e.what();
  }
  Log::Error("[RuntimeConfigs] Failed to resolve config consumer for {}: {}", batch.config, error);
  co_return AppliedBatchInfo{false, batch.config, batch.variantName};
}

}  // namespace game
