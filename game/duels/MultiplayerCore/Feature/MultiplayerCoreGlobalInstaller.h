#pragma once

#include "engine/core/Container.h"

namespace game {

struct MultiplayerCoreGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
