/*
 * Fills gaps of the play screen: a tutorial that shows nothing, and one plain popup class for
 * three routes.
 */
#pragma once

#include "game/StandIns/Feature/PlayPopups.h"
#include "game/StandIns/Feature/PlayScreen.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"

namespace game::stand_ins {

// Binds what the play screen still lacks.
struct PlayInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IGameplayTutorialPresenter>().To<TutorialPresenter>().AsTransient();

    for (const Route& route :
         {NavigationRoutes::WinPopup, NavigationRoutes::HardLevelPopup, NavigationRoutes::StarLevelPopup})
      project.Bind<INavigationRoutePresenter>().WithId(route).ToFactory([](engine::Container& requester) {
        // Created by the gameplay container and not the requester, so the popup's services come
        // from there. That container must exist by the time a popup is asked for.
        return requester.Resolve<engine::Container>("Gameplay").Create<PlainPopup>();
      });
  }
};

}  // namespace game::stand_ins
