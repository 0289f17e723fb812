/*
 * Builds the base address for configurations from a host, an environment and the package id. Debug
 * arguments can change the first two, and an unfit environment falls back to production.
 */
#include "game/online/Configurations/Feature/ConfigsEndpointBuilder.h"

#include <algorithm>

#include "engine/data/Log.h"

namespace game {
namespace {

constexpr char kProduction[] = "prod";

// The environment becomes a part of the address.
bool IsPlainName(const std::string& text) {
  // Slashes and dots are refused, so the name stays a single piece of the path.
  return !text.empty() && std::ranges::all_of(text, [](char letter) {
    return (letter >= 'a' && letter <= 'z') || (letter >= 'A' && letter <= 'Z') || (letter >= '0' && letter <= '9') ||
           letter == '-' || letter == '_';
  });
}

}  // namespace

std::string ConfigsEndpointBuilder::BuildConfigsEndpoint(const std::string& domainOverride) {
  std::string host = domainOverride;
  // A blank override counts as none. For "skipCDN" the presence of the argument decides, not its
  // value.
  if (host.find_first_not_of(" \t\r\n") == std::string::npos)
    host = _debugMode.GetDebugModeArgument("skipCDN") ? _settings.storageHost : _settings.contentHost;

  std::string environment = _debugMode.GetDebugModeArgument("configsEnvironment").value_or(kProduction);
  if (!IsPlainName(environment)) {
    Log::Warning("[Configurations] There is no environment '{}'", environment);
    environment = kProduction;
  }
  // "prod" gives "configs/<package>/prod", while "test" gives "configs-test/<package>/test".
  const std::string folder = environment == kProduction ? "configs" : "configs-" + environment;
  return "https://" + host + "/" + folder + "/" + _settings.packageId + "/" + environment;
}

}  // namespace game
