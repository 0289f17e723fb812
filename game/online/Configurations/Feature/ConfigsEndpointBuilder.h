#pragma once

#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/online/Configurations/Infrastructure/ConfigsSettings.h"
#include "game/online/Configurations/Infrastructure/IConfigsEndpointBuilder.h"

namespace game {

class ConfigsEndpointBuilder final : public IConfigsEndpointBuilder {
 public:
  ConfigsEndpointBuilder(IDebugMode& debugMode, ConfigsSettings& settings)
      : _debugMode(debugMode), _settings(settings) {}

  std::string BuildConfigsEndpoint(const std::string& domainOverride) override;

 private:
  IDebugMode& _debugMode;
  const ConfigsSettings& _settings;
};

}  // namespace game
