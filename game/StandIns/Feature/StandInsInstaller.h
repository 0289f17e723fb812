#pragma once

#include "engine/core/Container.h"

namespace game {

// Binds what stands in for features that are still to come, in the project's container.
class StandInsInstaller {
 public:
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
