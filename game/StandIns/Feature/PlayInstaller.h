#pragma once

#include "game/StandIns/Feature/PlayPopups.h"
#include "game/StandIns/Feature/PlayScreen.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"

namespace game::stand_ins {

// Binds what the play screen still lacks.
struct PlayInstaller {
  void InstallBindings(engine::Container& project) const {
    project.Bind<IGameplayBoostersPanelPresenter>().To<BoostersPanel>().AsTransient();
    project.Bind<IGameplayCheatListener>().To<CheatListener>().AsTransient();
    project.Bind<IGameplayTutorialPresenter>().To<TutorialPresenter>().AsTransient();
    project.Bind<IDeferredPurchasesService>().To<DeferredPurchases>().AsSingle();

    project.Bind<PlainPopup>().AsTransient();
    for (const Route& route :
         {NavigationRoutes::WinPopup, NavigationRoutes::LosePopup, NavigationRoutes::GameplaySettingsPopup,
          NavigationRoutes::HardLevelPopup, NavigationRoutes::StarLevelPopup})
      BindRoute<PlainPopup>(project, route, [](engine::Container& requester) -> engine::Container& {
        return requester.Resolve<engine::Container>("Gameplay");
      });
  }
};

}  // namespace game::stand_ins
