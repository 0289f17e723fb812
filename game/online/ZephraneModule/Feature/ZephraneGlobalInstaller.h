#pragma once

#include "engine/core/Container.h"

namespace game {

// Binds the clients of the backend in the project's container itself: every module uses some of them.
class ZephraneGlobalInstaller {
 public:
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
