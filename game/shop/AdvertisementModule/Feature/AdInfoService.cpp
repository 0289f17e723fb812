#include "game/shop/AdvertisementModule/Feature/AdInfoService.h"

#include <fmt/format.h>

#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/shop/AdvertisementModule/Feature/AdFormats.h"
#include "game/shop/AdvertisementModule/Feature/AdLogger.h"

namespace game {

AdInfoService::AdInfoService() {
  for (const AdUnitType type : {AdUnitType::Banner, AdUnitType::Interstitial, AdUnitType::Rewarded})
    _latest[type].adType = type;
}

std::optional<AdInfo> AdInfoService::Get(AdUnitType adUnitType, const std::string& adUnitId) const {
  if (const AdInfo* const info = Find(_byAdUnit, std::pair(adUnitType, adUnitId))) return *info;
  AdLogger::LogError(fmt::format("AdInfo not found for {} with AdUnitId {}", TitleOf(adUnitType), adUnitId));
  return std::nullopt;
}

void AdInfoService::Set(AdUnitType adUnitType, const std::string& adUnitId, const SdkAd& ad) {
  Set(adUnitType, ad);
  const auto [info, isNew] = _byAdUnit.try_emplace({adUnitType, adUnitId});
  if (isNew)
    info->second = AdInfo::Create(adUnitType, ad);
  else
    info->second.FillFrom(ad);
}

void AdInfoService::Reset(AdUnitType adUnitType, const std::string& adUnitId) {
  Reset(adUnitType);
  if (AdInfo* const info = Find(_byAdUnit, std::pair(adUnitType, adUnitId))) info->Reset();
}

}  // namespace game
