#pragma once

#include "engine/core/Container.h"

namespace game {

// Binds the working parts of play. The rules of each kind run in this order.
class GameplayInstaller {
 public:
  void InstallBindings(engine::Container& container) const;
};

}  // namespace game
