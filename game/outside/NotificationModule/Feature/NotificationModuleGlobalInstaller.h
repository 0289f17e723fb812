#pragma once

#include "engine/platform/PushStandIn.h"
#include "game/outside/NotificationModule/Feature/GameNotificationManager.h"

namespace game {

struct NotificationModuleGlobalInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<engine::IPush>().To<engine::PushStandIn>().AsSingle();
    project.Bind<INotificationManager, engine::IDisposable>().To<GameNotificationManager>().AsSingle();
  }
};

}  // namespace game
