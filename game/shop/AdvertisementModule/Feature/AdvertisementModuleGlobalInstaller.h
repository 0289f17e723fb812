#pragma once

#include "engine/core/Container.h"

namespace game {

struct AdvertisementModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
