#pragma once

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

// Puts an item into a list in place of the one with the same key, or else at its end:
//   AddOrReplace(data.records, {id, time}, &TimeRecordData::id);
template <class List, class Key>
void AddOrReplace(List& list, typename List::value_type item, Key key) {
  const auto isSame = [&](const auto& other) { return std::invoke(key, other) == std::invoke(key, item); };
  if (auto* const old = FindIf(list, isSame))
    *old = std::move(item);
  else
    list.push_back(std::move(item));
}

}  // namespace game
