#pragma once

#include "engine/core/Container.h"

namespace game {

struct RuntimeConfigurationModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
