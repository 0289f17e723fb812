#include "game/online/Configurations/Feature/ConfigurationsManager.h"

#include <algorithm>

#include "engine/core/Waits.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/net/Http.h"
#include "game/base/Core/Infrastructure/TypeName.h"

namespace game {

namespace {

constexpr int kAttemptsBeforeNextProvider = 5;

std::string MessageOf(const std::exception_ptr& failure) {
  try {
    std::rethrow_exception(failure);
  } catch (const std::exception& e) {
    return e.what();
  }
}

bool IsNetworkFailure(const std::exception_ptr& failure) {
  try {
    std::rethrow_exception(failure);
  } catch (const engine::HttpException& e) {
    return e.error != engine::HttpError::DataProcessing;
  } catch (...) {
    return false;
  }
}

}  // namespace

std::string ConfigurationsManager::CurrentSegment() const {
  return _currentProvider ? _currentProvider->Loader().CurrentSegment() : "";
}

std::string ConfigurationsManager::CurrentMediaSource() const {
  return _currentProvider ? _currentProvider->Loader().CurrentMediaSource() : "";
}

std::vector<std::string> ConfigurationsManager::SegmentNames() const {
  std::vector<std::string> names;
  if (_currentProvider)
    for (const SegmentFileEntity& segment : _currentProvider->Loader().Segments()) names.push_back(segment.segmentName);
  return names;
}

void ConfigurationsManager::Reset() {
  if (_currentProvider) _currentProvider->Loader().Reset();
  _inited = false;
}

Task<> ConfigurationsManager::LoadCollections(UserSegmentData user, CancellationToken token) {
  return LoadCollections(ConfigLoadOptions(), std::move(user), std::move(token));
}

Task<> ConfigurationsManager::LoadCollections(ConfigLoadOptions options, UserSegmentData user,
                                              CancellationToken token) {
  while (!token.stop_requested()) {
    std::vector<IConfigProvider*> providers = _providers;
    std::ranges::stable_sort(providers, std::greater(), &IConfigProvider::Priority);
    for (IConfigProvider* provider : providers) {
      if (token.stop_requested()) co_return;
      _currentProvider = provider;
      const std::string endpoint = _endpointBuilder.BuildConfigsEndpoint(options.baseDomain);
      const bool isLoaded = co_await TryProvider(*provider, endpoint, user, options.configBatchRequest, token);
      if (!isLoaded) continue;
      _inited = true;
      Log::Info("[Configurations] Configurations loaded by: {}",
                provider->ContentType() == ConfigurationContentType::Protobuf ? "Protobuf" : "Json");
      _onConfigurationsLoaded.Raise();
      co_return;
    }
    if (token.stop_requested()) co_return;

    _crashlytics.SendException(
        std::runtime_error(fmt::format("No one config provider loaded configs.Providers: {}", providers.size())));
    if (_errorsHandler) co_await _errorsHandler();
    // Everything is tried anew, now at the default host.
    for (IConfigProvider* provider : providers) provider->Loader().Reset();
    options = {};
  }
}

Task<bool> ConfigurationsManager::TryProvider(IConfigProvider& provider, std::string endpoint, UserSegmentData user,
                                              std::optional<ConfigBatchRequest> request, CancellationToken token) {
  BaseConfigsLoader& loader = provider.Loader();
  while (!loader.IsLoaded() && !token.stop_requested()) {
    std::exception_ptr failure;
    try {
      co_await loader.LoadAndCache(endpoint, provider.PersistentDataConfigsFolder(), user, request, token);
      if (token.stop_requested()) co_return false;
      if (!loader.IsLoaded()) throw std::runtime_error("There is nothing to load");
      co_await AssignConfigs(provider.ContentType(), loader.Configs());
      co_await loader.RewriteLocalCache(provider.PersistentDataConfigsFolder());
    } catch (const std::exception&) {
      failure = std::current_exception();
    }
    if (token.stop_requested()) co_return false;
    bool goesOn = true;
    if (failure) goesOn = co_await HandleFailure(provider, failure);
    loader.CleanupLoadedCache();
    if (!failure || !goesOn) co_return !failure;
  }
  co_return false;
}

Task<bool> ConfigurationsManager::HandleFailure(IConfigProvider& provider, std::exception_ptr failure) {
  BaseConfigsLoader& loader = provider.Loader();
  const std::string name = ShortTypeName(typeid(provider)), message = MessageOf(failure);
  const std::string isOffline = loader.IsOfflineMode() ? "True" : "False";
  Log::Error("Error while loading configs by provider: {}.\nIsOffline: {}\nError:\n{}", name, isOffline, message);

  // The last good configuration serves, whether the network has failed or what it brought is no good.
  const std::string cachePath = provider.PersistentDataConfigsFolder();
  const bool mayCacheHelp =
      !loader.IsFromCache() && (IsNetworkFailure(failure) || engine::Files::FolderExists(cachePath));
  const bool isScheduledLoadCache = mayCacheHelp && _triedLoadCache.insert(&provider).second;
  if (isScheduledLoadCache) {
    Log::Info("Try load cached configs for provider {}", name);
    loader.SetOfflineMode(true);
    loader.Reset();
  }
  if (++_failedAttempts % kAttemptsBeforeNextProvider == 0) {
    if (provider.ContentType() == ConfigurationContentType::Protobuf)
      _crashlytics.SendException(std::runtime_error(
          fmt::format("Protobuf config didn't load. IsOffline: {}Fallback to json.\n{}", isOffline, message)));
    co_return false;
  }
  co_await engine::Delay(1);
  if (isScheduledLoadCache) co_return true;
  loader.SetOfflineMode(false);
  if (loader.IsFromCache()) {  // so it is the cache that is no good
    loader.CleanupStoredData(cachePath);
    loader.Reset();
  }
  co_return true;
}

Task<> ConfigurationsManager::AssignConfigs(ConfigurationContentType contentType,
                                            const std::map<std::string, BaseConfigsLoader::Batches>& configs) {
  const std::vector<Assignment> assignments = FindConsumers(contentType, configs);
  std::vector<Task<std::string>> workers;
  for (std::vector<Assignment>& work : SpreadOverWorkers(assignments)) workers.push_back(Parse(std::move(work)));
  const std::vector<std::string> errors = co_await engine::WhenAll(std::move(workers));
  for (const std::string& error : errors)
    if (!error.empty()) throw std::runtime_error(error);

  for (const Assignment& assignment : assignments)
    assignment.consumer->ConsumeConfigurationData(assignment.variants.front());
  _configsVersions.clear();
  for (const auto& [name, batches] : configs)
    for (const BatchFileEntity& batch : batches) _configsVersions[name].push_back({name, batch.variantName, batch.v});
}

std::vector<ConfigurationsManager::Assignment> ConfigurationsManager::FindConsumers(
    ConfigurationContentType contentType, const std::map<std::string, BaseConfigsLoader::Batches>& configs) {
  std::vector<Assignment> assignments;
  for (const auto& [name, batches] : configs) {
    IConfigurationConsumer* consumer = _container.TryResolve<IConfigurationConsumer>(name);
    if (!consumer) continue;
    Assignment& assignment = assignments.emplace_back(Assignment{consumer, {}, 0});
    for (const BatchFileEntity& batch : batches) {
      const bool isJson = contentType == ConfigurationContentType::Json;
      assignment.variants.push_back(
          {batch.variantName, isJson ? batch.variantContent : batch.variantContentBytes, contentType});
      assignment.weight += batch.variantContentBytes.size();
    }
  }
  return assignments;
}

// The heaviest first, each to the worker with the least to do.
std::vector<std::vector<ConfigurationsManager::Assignment>> ConfigurationsManager::SpreadOverWorkers(
    std::vector<Assignment> assignments) {
  std::ranges::stable_sort(assignments, std::greater(), &Assignment::weight);
  std::vector<std::vector<Assignment>> work(engine::WorkerCount());
  std::vector<size_t> weights(work.size());
  for (Assignment& assignment : assignments) {
    const auto lightest = std::ranges::min_element(weights);
    *lightest += assignment.weight;
    work[lightest - weights.begin()].push_back(std::move(assignment));
  }
  std::erase_if(work, [](const auto& part) { return part.empty(); });
  return work;
}

Task<std::string> ConfigurationsManager::Parse(std::vector<Assignment> assignments) {
  co_await engine::ToWorker();
  std::string error;
  for (const Assignment& assignment : assignments) {
    try {
      assignment.consumer->AddConfigurationData(assignment.variants);
    } catch (const std::exception& e) {
      const bool isJson = assignment.variants.front().contentType == ConfigurationContentType::Json;
      error = fmt::format("{} consuming error for config '{}'\nError: {}", isJson ? "json" : "protobuf",
                          assignment.consumer->ConfigName(), e.what());
      break;
    }
  }
  co_await engine::ToMain();
  co_return error;
}

}  // namespace game
