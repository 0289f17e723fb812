#pragma once

#include "engine/core/Container.h"

namespace game {

struct TournamentGlobalInstaller {
  void InstallBindings(engine::Container& project) const;
};

}  // namespace game
