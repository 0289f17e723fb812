#pragma once

#include "engine/core/Container.h"

namespace game {

struct StoreModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
