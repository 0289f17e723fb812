#include "game/shop/StoreModule/Feature/StoreItemsWrapper.h"

#include <algorithm>

#include "content/StoreConfigsItem.pb.h"

namespace game {

std::vector<StoreItemPtr> BoosterItemsWrapper::GetEnumerable(const std::vector<StoreItemPtr>& items,
                                                             const content::StoreConfigsItem* config) const {
  if (!config) return {items.begin(), items.begin() + static_cast<int>(std::min(DefaultCount, items.size()))};
  std::vector<StoreItemPtr> chosen;
  const auto& keys = config->InAppItems();
  std::ranges::copy_if(items, std::back_inserter(chosen), [&](const StoreItemPtr& item) {
    return std::find(keys.begin(), keys.end(), item->BundleKey) != keys.end();
  });
  return chosen;
}

}  // namespace game
