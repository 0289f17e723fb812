#pragma once

#include <optional>
#include <string>

#include "game/base/Helpers/Infrastructure/DateTime.h"

namespace game {

// One item of a balance.
struct InventoryItemDto {
  std::string ItemId;
  std::string ItemInstanceId;
  std::optional<int32_t> RemainingUses;  // how many the player has
  std::optional<DateTime> Expiration;
};

}  // namespace game
