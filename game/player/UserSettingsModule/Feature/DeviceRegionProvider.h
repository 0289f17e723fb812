#pragma once

#include "engine/data/Log.h"
#include "engine/device/Device.h"

namespace game {

class DeviceRegionProvider {
 public:
  // The country that the device is set to, "US" where it tells none.
  static std::string GetDeviceCountryCode() {
    const std::string& country = engine::Device::Info().country;
    if (!country.empty()) return country;
    Log::Info("Using default country code: US");
    return "US";
  }
};

}  // namespace game
