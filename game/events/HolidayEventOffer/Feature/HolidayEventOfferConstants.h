#pragma once

namespace game {

// Assets of the event's group.
struct HolidayEventOfferConstants {
  static constexpr char OfferPopup1[] = "HolidayOfferPopup_1";
  static constexpr char OfferPopup2[] = "HolidayOfferPopup_2";
  static constexpr char OfferPopup3[] = "HolidayOfferPopup_3";
  static constexpr char StoreInventoryItemPrefabsCollectionResourceName[] =
      "HolidayStoreInventoryItemPrefabsCollection";
  static constexpr char OfferInventoryItemPrefabsCollectionResourceName[] =
      "HolidayOfferInventoryItemPrefabsCollection";
};

}  // namespace game
