#pragma once

#include <optional>

#include "game/base/NavigationModule/Infrastructure/Route.h"
#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/ProductData.h"

namespace game {

enum class StoreItemType {
  Unknown = 0,
  Booster = 1,
  NoAds = 2,
  NoAdsTemporary = 3,
  Character = 4,
  Frame = 5,
  Multiple = 6
};
enum class StoreIconType { Default = 0, NoAds = 1, LightBulb1 = 2, LightBulb2 = 3, LightBulb3 = 4 };
enum class StoreLabelType { None = 0, BestOffer = 1, Popular = 2 };

// How a purchase ended.
enum class PurchaseResult { Complete = 0, Error = 1, Deferred = 2 };

// A product as the store shows it.
struct StoreItem {
  float InternalPriceFormatted() const { return static_cast<float>(InternalPrice) / 100; }

  std::string ProductId;
  std::string BundleKey;
  std::string LocalizedPrice;
  std::string LabelText;  // the id of a text
  std::string SegmentAfterPurchase;
  int LabelParam = 0;
  StoreItemType ItemType = StoreItemType::Unknown;
  StoreIconType IconType = StoreIconType::Default;
  StoreLabelType LabelType = StoreLabelType::None;
  std::vector<RewardDto> ProductRewards;
  int InternalPrice = 0;
};
using StoreItemPtr = std::shared_ptr<const StoreItem>;

struct StoreItemExtensions {
  // The popup that tells how the purchase of the item ended.
  static Route GetRewardPopupRoute(const StoreItem& item);
};

// What the popups about a purchase are given.
inline constexpr RouteParameter<StoreItemPtr> kStoreItemParameter{"StoreItem"};
inline constexpr RouteParameter<PurchaseResult> kPurchaseResultParameter{"PurchaseResult"};

}  // namespace game
