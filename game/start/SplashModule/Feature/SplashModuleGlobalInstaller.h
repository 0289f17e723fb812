#pragma once

#include "engine/core/Container.h"

namespace game {

struct SplashModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
