#include "game/shop/StoreModule/Infrastructure/StoreItem.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

Route StoreItemExtensions::GetRewardPopupRoute(const StoreItem& item) {
  switch (item.ItemType) {
    case StoreItemType::Character:
    case StoreItemType::Frame:
      return NavigationRoutes::ProfileRewardStatusPopup;
    case StoreItemType::Multiple:
      return NavigationRoutes::StorePurchaseMultipleStatusPopup;
    default:
      return NavigationRoutes::StorePurchaseStatusPopup;
  }
}

}  // namespace game
