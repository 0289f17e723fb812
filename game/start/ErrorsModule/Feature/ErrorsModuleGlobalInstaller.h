#pragma once

#include "engine/core/Container.h"

namespace game {

struct ErrorsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
