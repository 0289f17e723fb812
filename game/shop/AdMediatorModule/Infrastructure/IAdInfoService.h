#pragma once

#include <cstdint>
#include <string>

namespace game {

enum class AdUnitType { Banner, Interstitial, Rewarded };

// Which sources of ads were asked, in one waterfall.
struct AdInfo {
  int64_t waterfallLatency = 0;
  std::string waterfallName;
  std::string waterfallTestName;
};

// Remembers the last ad of each type.
class IAdInfoService {
 public:
  virtual ~IAdInfoService() = default;
  virtual AdInfo Get(AdUnitType adUnitType) const = 0;
};

}  // namespace game
