#pragma once

#include "engine/core/Container.h"

namespace game {

struct ConfigurationsGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
