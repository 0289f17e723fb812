#include "game/online/Configurations/Feature/ConfigsProxyResolver.h"

namespace game {

std::optional<std::string> ConfigsProxyResolver::TryGetProxyUrl() const {
  const auto& fields = _authManager.Includes().app_config().struct_value().fields();
  const auto found = fields.find("configsProxyUrl");
  if (found == fields.end() || found->second.string_value().empty()) return std::nullopt;
  return found->second.string_value();
}

}  // namespace game
