#pragma once

#include "engine/core/Container.h"

namespace game {

struct AppUpdateModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
