#pragma once

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IInventory.h"

namespace game {

// A change of an item's count, made now by that clock.
inline SeveralItem MakeInventoryChange(const IInventory& inventory, IServerDateTimeProvider& clock,
                                       const std::string& itemId, int32_t amount, const std::string& source,
                                       const std::string& reason) {
  const int64_t now = TimestampHelper::ToUnixTimestamp(clock.LocalNow());
  const int32_t count = inventory.GetCount(itemId);
  return {itemId, amount, now, std::to_string(now), source, reason, count, count + amount};
}

}  // namespace game
