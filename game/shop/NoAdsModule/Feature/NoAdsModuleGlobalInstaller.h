#pragma once

#include "engine/core/Container.h"

namespace game {

struct NoAdsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
