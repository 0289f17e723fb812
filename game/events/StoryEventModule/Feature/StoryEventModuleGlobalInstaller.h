/*
 * Declares the stateless entry point that adds the event module's bindings to a given container.
 */
#pragma once

#include "engine/core/Container.h"

namespace game {

struct StoryEventModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
