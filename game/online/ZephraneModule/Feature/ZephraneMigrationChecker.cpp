#include "game/online/ZephraneModule/Feature/ZephraneMigrationChecker.h"

#include <algorithm>

#include "engine/data/Json.h"
#include "game/online/ZephraneModule/Infrastructure/UserMigrationDto.h"
#include "game/online/ZephraneModule/Infrastructure/ZephraneConstants.h"

namespace game {

bool ZephraneMigrationChecker::IsUserMigrated() const {
  const auto& states = _authManager.Includes().my_states();
  const auto state =
      std::find_if(states.begin(), states.end(), [](const auto& one) { return one.key() == "UserMigrationDto"; });
  return state != states.end() && engine::Json::Read<UserMigrationDto>(state->string_value()).isUserMigrated;
}

bool ZephraneMigrationChecker::IsUserServerIDMigrated() const {
  const auto& properties = _authManager.Includes().my_custom_user_properties();
  return std::any_of(properties.begin(), properties.end(),
                     [](const auto& one) { return one.name() == ZephraneConstants::UserIdPropertyName; });
}

bool ZephraneMigrationChecker::IsForceUseZephrane() const {
  const auto& fields = _authManager.Includes().app_config().struct_value().fields();
  const auto field = fields.find(ZephraneConstants::ForceUseZephrane);
  return field != fields.end() && field->second.bool_value();
}

}  // namespace game
