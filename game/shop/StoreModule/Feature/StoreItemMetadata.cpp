#include "game/shop/StoreModule/Feature/StoreItemMetadata.h"

#include "engine/data/Culture.h"
#include "engine/data/Json.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

template <class T>
T ByName(const std::map<std::string, T>& names, const std::string& name) {
  return OrEmpty(Find(names, name));
}

const std::map<std::string, StoreItemType> kItemTypes = {{"booster", StoreItemType::Booster},
                                                         {"no_ads", StoreItemType::NoAds},
                                                         {"no_ads_temporary", StoreItemType::NoAdsTemporary},
                                                         {"character", StoreItemType::Character},
                                                         {"frame", StoreItemType::Frame},
                                                         {"multiple", StoreItemType::Multiple}};
const std::map<std::string, StoreIconType> kIconTypes = {{"no_ads", StoreIconType::NoAds},
                                                         {"light_bulb1", StoreIconType::LightBulb1},
                                                         {"light_bulb2", StoreIconType::LightBulb2},
                                                         {"light_bulb3", StoreIconType::LightBulb3}};
const std::map<std::string, StoreLabelType> kLabelTypes = {{"BestOffer", StoreLabelType::BestOffer},
                                                           {"Popular", StoreLabelType::Popular}};

}  // namespace

StoreItem MakeStoreItem(const ProductData& product, std::string localizedPrice) {
  const auto metadata = engine::Json::Read<StoreItemMetadata>(product.metadataJson);
  const engine::Culture& anyLanguage = engine::Culture::Get("");
  StoreItem item;
  item.ProductId = product.productId;
  item.BundleKey = product.bundleKey;
  item.LocalizedPrice = std::move(localizedPrice);
  item.LabelText = metadata.labelText;
  item.SegmentAfterPurchase = metadata.segmentAfterPurchase;
  item.LabelParam = metadata.labelParam;
  item.ItemType = ByName(kItemTypes, anyLanguage.ToLower(metadata.type));
  item.IconType = ByName(kIconTypes, anyLanguage.ToLower(metadata.icon));
  item.LabelType = ByName(kLabelTypes, metadata.labelType);
  item.ProductRewards = product.rewards;
  item.InternalPrice = product.internalPrice;
  return item;
}

}  // namespace game
