#pragma once

#include "engine/core/Container.h"

namespace game {

// Tells the ad layer what the configuration says about ads.
struct AdsSetupGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
