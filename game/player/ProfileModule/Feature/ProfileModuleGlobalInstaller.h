#pragma once

#include "engine/core/Container.h"

namespace game {

struct ProfileModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
