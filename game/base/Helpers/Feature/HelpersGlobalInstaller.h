/*
 * Declares the installer that adds the helper services to a container.
 */
#pragma once

#include "engine/core/Container.h"

namespace game {

struct HelpersGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
