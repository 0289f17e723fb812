#pragma once

#include "engine/platform/IAdMediation.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

namespace game {

// The network's name for a type of ads.
inline engine::AdFormat ToFormat(AdUnitType type) {
  if (type == AdUnitType::Banner) return engine::AdFormat::Banner;
  return type == AdUnitType::Rewarded ? engine::AdFormat::Rewarded : engine::AdFormat::Interstitial;
}

// The type's name in the middle of a sentence, and by itself.
inline const char* NameOf(AdUnitType type) {
  if (type == AdUnitType::Banner) return "banner";
  return type == AdUnitType::Rewarded ? "rewarded" : "interstitial";
}
inline const char* TitleOf(AdUnitType type) {
  if (type == AdUnitType::Banner) return "Banner";
  return type == AdUnitType::Rewarded ? "Rewarded" : "Interstitial";
}

}  // namespace game
