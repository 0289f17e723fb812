#pragma once

#include "engine/core/Container.h"

namespace game {

struct DailyChallengeOfferModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
