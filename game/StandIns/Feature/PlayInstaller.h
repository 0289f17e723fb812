#pragma once

#include "game/StandIns/Feature/PlayPopups.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"

namespace game::stand_ins {

// Binds what the play screen still lacks.
struct PlayInstaller {
  void InstallBindings(engine::Container& project) const {
    for (const Route& route : std::vector<Route>{NavigationRoutes::WinPopup, NavigationRoutes::LosePopup,
                                                 NavigationRoutes::GameplaySettingsPopup,
                                                 NavigationRoutes::HardLevelPopup, NavigationRoutes::StarLevelPopup})
      project.Bind<INavigationRoutePresenter>().WithId(route).ToFactory([](engine::Container& requester) {
        return requester.Resolve<engine::Container>("Gameplay").Create<PlainPopup>();
      });
  }
};

}  // namespace game::stand_ins
