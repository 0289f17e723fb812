#pragma once

#include "engine/core/Container.h"

namespace game {

struct MultiplayerGameplayGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
