#include "game/online/ZephraneModule/Feature/ZephraneSharedSettings.h"

#include <stdexcept>
#include <utility>

#include "game/online/ZephraneModule/Infrastructure/ZephraneConstants.h"

namespace game {
namespace {

using namespace ZephraneConstants::Auth;  // NOLINT

constexpr std::pair<IncludeFieldOptions, const char*> IncludeFieldMappings[] = {
    {IncludeFieldOptions::MyStatesKey, MyStatesKey},
    {IncludeFieldOptions::MyCustomUserPropertiesKey, MyCustomUserPropertiesKey},
    {IncludeFieldOptions::MySystemUserPropertiesKey, MySystemUserPropertiesKey},
    {IncludeFieldOptions::AppConfigKey, AppConfigKey},
    {IncludeFieldOptions::GetServerTimeKey, GetServerTimeKey},
    {IncludeFieldOptions::NotificationsKey, NotificationsKey},
    {IncludeFieldOptions::UserBalanceKey, UserBalanceKey},
    {IncludeFieldOptions::InAppConfig, InAppConfig}};

}  // namespace

const std::string& ZephraneSharedSettings::ProjectKey() const {
  const auto require = [](const std::string& key, const char* name, const char* field) -> const std::string& {
    if (!key.empty()) return key;
    throw std::runtime_error(std::string("[Zephrane] ") + name + " env is not set! Please check the " + field +
                             " field of ZephraneSharedSettings");
  };
  switch (environment) {
    case ZephraneEnvironment::Production:
      return require(productionKey, "Production", "productionKey");
    case ZephraneEnvironment::Development:
      return require(developmentKey, "Development", "developmentKey");
  }
  throw std::out_of_range("environment " + std::to_string(static_cast<int>(environment)));
}

std::vector<std::string> ZephraneSharedSettings::GetSelectedIncludeFieldKeys() const {
  std::vector<std::string> names;
  for (const auto& [option, name] : IncludeFieldMappings)
    if (static_cast<int32_t>(includeFieldKeys) & static_cast<int32_t>(option)) names.emplace_back(name);
  return names;
}

}  // namespace game
