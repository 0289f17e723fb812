#pragma once

#include "engine/core/Container.h"

namespace game {

struct GameCommonGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
