#include "game/shop/InAppPurchaseModule/Feature/InAppProductStorage.h"

#include <google/protobuf/util/json_util.h>

#include "content/ZephraneSettings.pb.h"
#include "engine/device/Device.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

ProductData ToProduct(const std::string& placement, const wire::economy::v1::InAppStoreBundle& bundle) {
  if (!bundle.has_custom_properties() || !bundle.has_metadata())
    throw std::invalid_argument("The bundle " + bundle.bundle_key() + " lacks its price or its metadata");
  ProductData product;
  product.placement = placement;
  product.bundleName = bundle.bundle_name();
  product.bundleKey = bundle.bundle_key();
  product.bundleUid = bundle.bundle_uid();
  product.productId = bundle.store_platform_product_id();
  product.internalPrice = static_cast<int>(bundle.custom_properties().internal_price());
  product.group = bundle.group();
  product.priority = bundle.priority();
  product.expireTimeInSeconds = bundle.expiration_seconds();
  product.cooldownTimeInSeconds = bundle.cooldown_seconds();
  product.purchaseLimit = bundle.purchase_limit();
  product.showLimit = bundle.show_limit();
  const auto status = google::protobuf::util::MessageToJsonString(bundle.metadata(), &product.metadataJson);
  if (!status.ok()) throw std::invalid_argument("The metadata of " + bundle.bundle_key() + " cannot be written");
  for (const auto& item : bundle.items()) product.rewards.push_back({item.name(), static_cast<int>(item.amount())});
  return product;
}

// The first product of which the field is this text.
IInAppProductStorage::Product FindBy(const std::vector<IInAppProductStorage::Product>& products,
                                     std::string ProductData::*field, const std::string& text) {
  return OrEmpty(FindIf(products, [&](const auto& product) { return (*product).*field == text; }));
}

}  // namespace

Task<bool> InAppProductStorage::Initialize(CancellationToken token) {
  try {
    const bool isApple = engine::Device::Info().platform == engine::Platform::Ios;
    wire::economy::v1::ListValuePropositionsRequest request;
    request.set_variation_name(_settings->InAppStore());
    request.set_in_app_store_platform(isApple ? wire::economy::v1::IN_APP_STORE_PLATFORM_APPLE_APP_STORE
                                              : wire::economy::v1::IN_APP_STORE_PLATFORM_GOOGLE_PLAY_STORE);
    const auto response = co_await _inAppStore.ListValuePropositionsIAP(std::move(request), std::move(token));
    Replace(response);
    co_return true;
  } catch (const std::exception& exception) {
    Log::Error(exception.what());
    co_return false;
  }
}

void InAppProductStorage::Replace(const wire::economy::v1::ListValuePropositionsResponse& response) {
  _products.clear();
  _productsByPlacement.clear();
  for (const auto& place : response.value_propositions()) {
    std::vector<Product> products;
    for (const auto& bundle : place.bundles())
      products.push_back(std::make_shared<ProductData>(ToProduct(place.place_name(), bundle)));
    _products.insert(_products.end(), products.begin(), products.end());
    _productsByPlacement[place.place_name()] = std::move(products);
  }
}

IInAppProductStorage::Product InAppProductStorage::TryGetByProductId(const std::string& productId) const {
  return FindBy(_products, &ProductData::productId, productId);
}

IInAppProductStorage::Product InAppProductStorage::GetProductByBundleKey(const std::string& bundleKey) const {
  return FindBy(_products, &ProductData::bundleKey, bundleKey);
}

std::vector<IInAppProductStorage::Product> InAppProductStorage::GetProductsByPlacement(
    const std::string& placement) const {
  return OrEmpty(Find(_productsByPlacement, placement));
}

}  // namespace game
