#pragma once

#include "engine/core/Container.h"

namespace game {

struct PassiveBoostersModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
