#pragma once

#include "engine/core/Container.h"

namespace game {

// The testers' panel, its groups of options, and how they reach what is being played.
struct DebugPanelGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
