#pragma once

#include "engine/core/Container.h"

namespace game {

struct CoreGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
