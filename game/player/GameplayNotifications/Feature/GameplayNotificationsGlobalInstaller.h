#pragma once

#include "game/player/GameplayNotifications/Feature/GameplayNotifications.h"

namespace game {

struct GameplayNotificationsGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IGameplayNotifications>().To<GameplayNotifications>().AsSingle();
  }
};

}  // namespace game
