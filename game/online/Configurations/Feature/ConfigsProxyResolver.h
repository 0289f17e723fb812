#pragma once

#include "game/online/Configurations/Infrastructure/IConfigsProxyResolver.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"

namespace game {

// Finds the address in what the last login told.
class ConfigsProxyResolver final : public IConfigsProxyResolver {
 public:
  explicit ConfigsProxyResolver(IZephraneAuthManager& authManager) : _authManager(authManager) {}

  bool IsProxyEnabled() const override { return TryGetProxyUrl().has_value(); }
  std::optional<std::string> TryGetProxyUrl() const override;

 private:
  IZephraneAuthManager& _authManager;
};

}  // namespace game
