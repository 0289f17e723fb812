#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "game/Helpers/Infrastructure/DateTime.h"

namespace game {

// An item that the player has, and how many of it.
struct InventoryItemDto {
  std::string ItemId;
  std::optional<std::string> ItemInstanceId;
  std::optional<int32_t> RemainingUses;  // the count
  std::optional<DateTime> Expiration;
};

}  // namespace game
