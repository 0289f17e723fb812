/*
 * Nets two inventory changes into one: the earlier creation date, an id from the local clock, and
 * for each item the sum of its amounts.
 */
#include "game/online/ZephraneModule/Feature/Inventory/InventoryTransactionDto.h"

#include "game/base/Helpers/Infrastructure/TimestampHelper.h"

namespace game {

InventoryTransactionDto InventoryTransactionDto::operator+(const InventoryTransactionDto& other) const {
  InventoryTransactionDto sum;
  sum.transactionId = std::to_string(TimestampHelper::ToUnixTimestamp(AsDateTime(engine::Clock::LocalNow())));
  sum.creationDate = std::min(creationDate, other.creationDate);
  // With one side empty the other's lines are copied whole, so they keep source, reason and times,
  // which the merge below drops.
  if (items.empty() || other.items.empty()) {
    sum.items = items.empty() ? other.items : items;
    return sum;
  }
  for (const auto* const lines : {&items, &other.items}) {
    for (const SeveralItem& line : *lines) {
      auto total = std::find_if(sum.items.begin(), sum.items.end(),
                                [&](const SeveralItem& known) { return known.itemId == line.itemId; });
      if (total == sum.items.end()) {
        total = sum.items.emplace(total);
        total->itemId = line.itemId;
      }
      total->amount += line.amount;
    }
  }
  // A line of +5 and one of -5 for the same item cancel out and leave nothing.
  std::erase_if(sum.items, [](const SeveralItem& total) { return total.amount == 0; });
  return sum;
}

}  // namespace game
