#pragma once

#include "engine/core/Container.h"

namespace game {

struct AdMediatorModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
