#pragma once

#include <string>

namespace game {

// Knows the address below which the configuration is served.
class IConfigsEndpointBuilder {
 public:
  virtual ~IConfigsEndpointBuilder() = default;
  // Without a "/" at its end. An empty domain stands for the default host.
  virtual std::string BuildConfigsEndpoint(const std::string& domainOverride) = 0;
};

}  // namespace game
