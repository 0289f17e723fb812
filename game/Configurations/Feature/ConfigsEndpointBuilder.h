/*
 * Declares the builder of the configs endpoint, which takes a domain override with each call and
 * holds the debug mode and the settings.
 */
#pragma once

#include "game/Configurations/Infrastructure/ConfigsSettings.h"
#include "game/Configurations/Infrastructure/IConfigsEndpointBuilder.h"
#include "game/Helpers/Infrastructure/IDebugMode.h"

namespace game {

class ConfigsEndpointBuilder final : public IConfigsEndpointBuilder {
 public:
  ConfigsEndpointBuilder(IDebugMode& debugMode, ConfigsSettings& settings)
      : _debugMode(debugMode), _settings(settings) {}

  std::string BuildConfigsEndpoint(const std::string& domainOverride) override;

 private:
  // Both are references, so they must outlive the builder.
  IDebugMode& _debugMode;
  const ConfigsSettings& _settings;
};

}  // namespace game
