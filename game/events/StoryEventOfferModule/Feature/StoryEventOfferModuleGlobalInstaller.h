#pragma once

#include "engine/core/Container.h"

namespace game {

struct StoryEventOfferModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
