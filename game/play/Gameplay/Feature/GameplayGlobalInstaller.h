#pragma once

#include "engine/core/Container.h"

namespace game {

struct GameplayGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
