#pragma once

#include <optional>
#include <string>

namespace game {

// Tells whether the configuration comes through the backend's proxy, and from which address.
class IConfigsProxyResolver {
 public:
  virtual ~IConfigsProxyResolver() = default;
  virtual bool IsProxyEnabled() const = 0;
  virtual std::optional<std::string> TryGetProxyUrl() const = 0;
};

}  // namespace game
