#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

#include <fmt/format.h>

namespace game {

AdInfo AdInfo::Create(AdUnitType adType, const SdkAd& ad) {
  AdInfo info;
  info.adType = adType;
  info.FillFrom(ad);
  info.waterfallLatency = ad.latency;
  return info;
}

void AdInfo::FillFrom(const SdkAd& ad) {
  adUnitId = waterfallAdUnitId = ad.unitId;
  waterfallMediatedNetwork = ad.networkName;
  waterfallFullLatency = ad.latency;
  creativeIdentifier = ad.creativeId;
  dspName = ad.dspName;
  if (!ad.waterfall) return;
  waterfallName = ad.waterfall->name;
  waterfallTestName = ad.waterfall->testName;
  waterfallLatency = ad.latency;
}

void AdInfo::Reset() {
  const AdInfo last = std::exchange(*this, AdInfo());
  adType = last.adType;
  adTypeProperty = last.adTypeProperty;
}

std::string ToString(const SdkError& error) { return fmt::format("{} {}", error.code, error.message); }

std::string CustomErrorAdInfo::ToString() const {
  return "AdUnitIdentifier: " + adUnitIdentifier + ", ErrorInfo: " + (errorInfo ? game::ToString(*errorInfo) : "");
}

std::string AdNotStartedInfo::ToString() const {
  return "Reason: " + reason + "\nCustomErrorAdInfo: " + (customErrorAdInfo ? customErrorAdInfo->ToString() : "");
}

}  // namespace game
