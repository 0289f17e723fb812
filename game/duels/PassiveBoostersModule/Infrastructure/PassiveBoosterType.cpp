#include "game/duels/PassiveBoostersModule/Infrastructure/PassiveBoosterType.h"

#include "game/base/Helpers/Infrastructure/EnumNames.h"

namespace game {

std::string ToBoosterId(PassiveBoosterType type) { return std::string(engine::NameOf(type)); }

PassiveBoosterType ParseBoosterType(const std::string& id) { return FromName<PassiveBoosterType>(id); }

bool HasBoosterType(const std::string& id) { return IsNameOf<PassiveBoosterType>(id); }

}  // namespace game
