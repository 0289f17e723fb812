#pragma once

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"

namespace game {

// A change of an item's count, made now by that clock.
inline SeveralItem MakeInventoryChange(const IInventory& inventory, IServerDateTimeProvider& clock,
                                       const std::string& itemId, int32_t amount, const std::string& source,
                                       const std::string& reason) {
  const int64_t now = TimestampHelper::ToUnixTimestamp(clock.LocalNow());
  const int32_t count = inventory.GetCount(itemId);
  return {itemId, amount, now, std::to_string(now), source, reason, count, count + amount};
}

// Changes the count of one item. False where the inventory refuses it, or there is none yet.
inline bool ChangeItem(const IInventoryProvider& provider, IServerDateTimeProvider& clock, const std::string& itemId,
                       int32_t amount, const std::string& source, const std::string& reason) {
  IInventory* const inventory = provider.CurrentInventory();
  return inventory &&
         inventory->MakeInventoryTransaction({MakeInventoryChange(*inventory, clock, itemId, amount, source, reason)});
}

inline int32_t ItemCount(const IInventoryProvider& provider, const std::string& itemId) {
  const IInventory* const inventory = provider.CurrentInventory();
  return inventory ? inventory->GetCount(itemId) : 0;
}

}  // namespace game
