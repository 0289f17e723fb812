#include "game/shop/StoreModule/Feature/StoreItemsWrapper.h"

#include <algorithm>

#include "content/StoreConfigsItem.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

std::vector<StoreItemPtr> BoosterItemsWrapper::GetEnumerable(const std::vector<StoreItemPtr>& items,
                                                             const content::StoreConfigsItem* config) const {
  if (!config) return {items.begin(), items.begin() + static_cast<int>(std::min(DefaultCount, items.size()))};
  std::vector<StoreItemPtr> chosen;
  const auto& keys = config->InAppItems();
  std::ranges::copy_if(items, std::back_inserter(chosen),
                       [&](const StoreItemPtr& item) { return Contains(keys, item->BundleKey); });
  return chosen;
}

}  // namespace game
