#pragma once

#include "engine/device/Device.h"
#include "game/base/Helpers/Feature/DebugModeBase.h"

namespace game {

// Takes the link from the device. Only builds for developers honour it.
class AndroidDebugMode final : public DebugModeBase {
 public:
  AndroidDebugMode() : DebugModeBase(engine::Device::Info().appId, engine::Device::Info().isDevelopment) {}

 protected:
  std::optional<std::string> DeepLink() const override {
    const std::string& address = engine::Device::Info().launchAddress;
    return address.empty() ? std::nullopt : std::optional(address);
  }
};

}  // namespace game
