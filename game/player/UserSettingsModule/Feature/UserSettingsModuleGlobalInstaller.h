#pragma once

#include "engine/core/Container.h"

namespace game {

struct UserSettingsModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
