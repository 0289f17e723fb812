#pragma once

#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

namespace game {

// Remembers the latest ad of each type and of each ad unit.
class IAdInfoService {
 public:
  virtual ~IAdInfoService() = default;
  virtual AdInfo Get(AdUnitType adUnitType) const = 0;
  // Nothing where the ad unit never had one.
  virtual std::optional<AdInfo> Get(AdUnitType adUnitType, const std::string& adUnitId) const = 0;
  virtual void Set(AdUnitType adUnitType, const SdkAd& ad) = 0;
  virtual void Set(AdUnitType adUnitType, const std::string& adUnitId, const SdkAd& ad) = 0;
  virtual void Reset(AdUnitType adUnitType) = 0;
  virtual void Reset(AdUnitType adUnitType, const std::string& adUnitId) = 0;
};

}  // namespace game
