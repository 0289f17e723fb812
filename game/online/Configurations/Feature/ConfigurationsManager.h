#pragma once

#include <set>

#include "engine/core/Container.h"
#include "game/online/Configurations/Feature/IConfigProvider.h"
#include "game/online/Configurations/Infrastructure/IConfigsEndpointBuilder.h"
#include "game/online/Configurations/Infrastructure/IConfigurationsManager.h"
#include "game/outside/CrashlyticsModule/Infrastructure/ICrashlyticsManager.h"

namespace game {

class ConfigurationsManager final : public Object, public IConfigurationsManager {
 public:
  ConfigurationsManager(IConfigsEndpointBuilder& endpointBuilder, engine::Container& container,
                        std::vector<IConfigProvider*> providers, ICrashlyticsManager& crashlytics)
      : _endpointBuilder(endpointBuilder),
        _container(container),
        _providers(std::move(providers)),
        _crashlytics(crashlytics) {}

  Event<>& OnConfigurationsLoaded() override { return _onConfigurationsLoaded; }
  bool Inited() const override { return _inited; }
  std::string CurrentSegment() const override;
  std::string CurrentMediaSource() const override;
  std::vector<std::string> SegmentNames() const override;
  const std::map<std::string, std::vector<ConfigVariantForSegment>>& ConfigsVersions() const override {
    return _configsVersions;
  }

  Task<> LoadCollections(UserSegmentData user, CancellationToken token) override;
  Task<> LoadCollections(ConfigLoadOptions options, UserSegmentData user, CancellationToken token) override;
  void RegisterErrorsObserver(std::function<Task<>()> onError) override { _errorsHandler = std::move(onError); }
  void Reset() override;

 private:
  // A configuration on its way to who holds it.
  struct Assignment {
    IConfigurationConsumer* consumer;
    std::vector<ConfigDataStructure> variants;
    size_t weight;
  };

  // Tries a provider until it has loaded or is given up.
  Task<bool> TryProvider(IConfigProvider& provider, std::string endpoint, UserSegmentData user,
                         std::optional<ConfigBatchRequest> request, CancellationToken token);
  // Ends with the wait before the next attempt; false when the provider is given up.
  Task<bool> HandleFailure(IConfigProvider& provider, std::exception_ptr failure);

  // Parses on all workers; the readers see the new content when all of it is there.
  Task<> AssignConfigs(ConfigurationContentType contentType,
                       const std::map<std::string, BaseConfigsLoader::Batches>& configs);
  // A configuration that nobody holds is left out.
  std::vector<Assignment> FindConsumers(ConfigurationContentType contentType,
                                        const std::map<std::string, BaseConfigsLoader::Batches>& configs);
  static std::vector<std::vector<Assignment>> SpreadOverWorkers(std::vector<Assignment> assignments);
  // The first error, or nothing.
  static Task<std::string> Parse(std::vector<Assignment> assignments);

  IConfigsEndpointBuilder& _endpointBuilder;
  engine::Container& _container;
  const std::vector<IConfigProvider*> _providers;
  ICrashlyticsManager& _crashlytics;

  Event<> _onConfigurationsLoaded;
  std::function<Task<>()> _errorsHandler;
  bool _inited = false;
  IConfigProvider* _currentProvider = nullptr;
  std::map<std::string, std::vector<ConfigVariantForSegment>> _configsVersions;
  int _failedAttempts = 0;                     // of all providers, in all loads
  std::set<IConfigProvider*> _triedLoadCache;  // each goes to its cache for help once
};

}  // namespace game
