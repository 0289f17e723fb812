#pragma once

#include "engine/core/Container.h"

namespace game {

struct DailyMissionOfferModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
