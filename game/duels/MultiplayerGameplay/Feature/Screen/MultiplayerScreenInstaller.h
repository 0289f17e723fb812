#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPresenter.h"

namespace game {

// The scene of a duel and its table.
struct MultiplayerScreenInstaller {
  void InstallBindings(Module& module) const {
    BindScreen<GameplayMultiplayerPresenter>(module, NavigationRoutes::MultiplayerGameplayScene);
  }
};

}  // namespace game
