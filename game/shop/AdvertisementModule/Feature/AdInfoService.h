#pragma once

#include "game/shop/AdvertisementModule/Infrastructure/IAdInfoService.h"

namespace game {

class AdInfoService final : public IAdInfoService {
 public:
  AdInfoService();

  AdInfo Get(AdUnitType adUnitType) const override { return _latest.at(adUnitType); }
  std::optional<AdInfo> Get(AdUnitType adUnitType, const std::string& adUnitId) const override;
  void Set(AdUnitType adUnitType, const SdkAd& ad) override { _latest.at(adUnitType).FillFrom(ad); }
  void Set(AdUnitType adUnitType, const std::string& adUnitId, const SdkAd& ad) override;
  void Reset(AdUnitType adUnitType) override { _latest.at(adUnitType).Reset(); }
  void Reset(AdUnitType adUnitType, const std::string& adUnitId) override;

 private:
  std::map<AdUnitType, AdInfo> _latest;
  std::map<std::pair<AdUnitType, std::string>, AdInfo> _byAdUnit;
};

}  // namespace game
