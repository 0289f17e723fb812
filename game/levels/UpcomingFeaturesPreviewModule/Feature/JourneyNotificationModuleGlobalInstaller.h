#pragma once

#include "engine/core/Container.h"

namespace game {

struct JourneyNotificationModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
