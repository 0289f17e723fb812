#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"

namespace game {

// What happens around a duel: the choice of boosters, the search for somebody, the pause, the end and the lessons.
struct MultiplayerPopupsInstaller {
  void InstallBindings(Module&) const {}
};

}  // namespace game
